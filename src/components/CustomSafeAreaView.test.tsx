/*
 * Checks that the space for the phone's bars is added to a screen's own padding, but not a second
 * time inside `AreaViewIOSDisabled`.
 */
import { render } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { AreaViewIOSDisabled, CustomSafeAreaView } from './CustomSafeAreaView';

const insets = { top: 24, right: 0, bottom: 16, left: 0 };

const Phone = ({ children }: PropsWithChildren) => (
  <SafeAreaInsetsContext.Provider value={insets}>{children}</SafeAreaInsetsContext.Provider>
);

test("keeps clear of the phone's bars, but only once", () => {
  const content = (
    <CustomSafeAreaView paddingTop={10}>
      <i />
    </CustomSafeAreaView>
  );
  // The `<i>` is a marker: its parent is the view that carries the padding.
  const paddingOf = (screen: typeof content) => {
    const { container, unmount } = render(screen, { wrapper: Phone });
    const { paddingTop, paddingBottom } = getComputedStyle(
      container.querySelector('i')?.parentElement as Element,
    );
    unmount();
    return [paddingTop, paddingBottom];
  };
  // At the top 24 + 10 = 34, at the bottom 16 + 0 = 16. Inside the frame the insets count as 0,
  // which leaves 10 and 0.
  expect(paddingOf(content)).toEqual(['34px', '16px']);
  expect(paddingOf(<AreaViewIOSDisabled>{content}</AreaViewIOSDisabled>)).toEqual(['10px', '0px']);
});
