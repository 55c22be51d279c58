import {
  createNavigatorFactory,
  type DrawerActionHelpers,
  type DrawerNavigationState,
  DrawerRouter,
  type DrawerRouterOptions,
  type NavigationHelpers,
  type ParamListBase,
  useNavigationBuilder,
} from '@react-navigation/native';
import type { ComponentType, ReactNode } from 'react';
import { Pressable, StatusBar, StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { NextFrame } from '../../components/NextFrame';
import { useBackToClose } from '../../map/useBackToClose';
import { colors } from '../../resources/colors';
import type { MapParams } from '../../resources/navigation';
import { returning } from '../returning';

export type DrawerHandle = NavigationHelpers<ParamListBase> & DrawerActionHelpers<ParamListBase>;

type Props = {
  drawerContent: (props: { navigation: DrawerHandle; isOpen: boolean }) => ReactNode;
  /** The sheets over the map. The drawer covers them, too: a sheet that is pulled up would hide its rows. */
  panels: ReactNode;
  children: ReactNode;
};

const DrawerFrame = ({ drawerContent, panels, children }: Props) => {
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    DrawerNavigationState<ParamListBase>,
    DrawerRouterOptions,
    DrawerActionHelpers<ParamListBase>,
    object,
    Record<string, never>
  >(DrawerRouter, {
    defaultStatus: 'closed',
    UNSTABLE_router: returning,
    children,
  });
  const isOpen = state.history.some(({ type }) => type === 'drawer');
  useBackToClose(navigation.closeDrawer, isOpen);
  const map = descriptors[state.routes[state.index].key];
  return render(
    <View style={styles.fill}>
      {/* Never collapsed: else Android would take the map out of the window for each change here. */}
      <View collapsable={false} aria-hidden={isOpen} style={styles.fill}>
        {map.render()}
        {panels}
      </View>
      <NextFrame>
        <Animated.View
          aria-hidden
          style={[
            slide.shade,
            { opacity: isOpen ? 1 : 0, pointerEvents: isOpen ? 'auto' : 'none' },
          ]}
        >
          <Pressable focusable={false} style={styles.fill} onPress={navigation.closeDrawer} />
        </Animated.View>
        <Animated.View
          aria-hidden={!isOpen}
          style={[slide.panel, { transform: [{ translateX: isOpen ? '0%' : '-100%' }] }]}
        >
          {drawerContent({ navigation, isOpen })}
        </Animated.View>
      </NextFrame>
      {isOpen && <StatusBar hidden animated />}
    </View>,
  );
};

/** The map as the one screen below a drawer that slides over it. */
export const MapDrawer = createNavigatorFactory(DrawerFrame)() as unknown as {
  Navigator: ComponentType<Props>;
  Screen: (props: { name: keyof MapParams; component: ComponentType }) => null;
};

const slide = css.create({
  shade: {
    ...StyleSheet.absoluteFill,
    backgroundColor: colors.drawerOverlay,
    transitionProperty: 'opacity',
    transitionDuration: 300,
  },
  panel: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    // Leaves room for the button that closes the drawer.
    width: '80%',
    transitionProperty: 'transform',
    transitionDuration: 300,
  },
});

const styles = StyleSheet.create({ fill: { flex: 1 } });
