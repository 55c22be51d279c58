/*
 * Draws a menu as a column of rows above the tab bar. DropList keeps the id of the row that is
 * loading; a press first waits for what the item needs, then runs its action, then tells the owner
 * through onItemPressed. DropRow draws a single line and can be used without the list, with its
 * own press and accessibility properties and with children at its end.
 */
import { type ComponentType, type PropsWithChildren, useState } from 'react';
import {
  ActivityIndicator,
  type ImageRequireSource,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FittedText } from '../../components/FittedText';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { colors } from '../../resources/colors';
import { Picture } from '../../resources/images/Picture';
import { useMounted } from '../../resources/utils/hooks';
import { NAVIGATION_BOTTOM_TABS_HEIGHT } from '../constants';

type Drawing = ComponentType<{ width?: number; height?: number; color?: string }>;

export type MenuItem = {
  id: string;
  /**
   * Either a component, drawn in white on the coloured circle, or an image, which fills the
   * circle.
   */
  icon?: { name: Drawing | ImageRequireSource; color?: string };
  text: string;
  /** Loads what `action` needs. The row shows a spinner until the promise settles. */
  waitsFor?: () => Promise<unknown> | undefined;
  /**
   * Runs after waitsFor, if there is one, and before the list's onItemPressed.
   */
  action?: () => void;
  disabled?: boolean;
  /** Looks faint but works. */
  noActive?: boolean;
};

/**
 * The extra styles come last and so override the list's own, such as its distance from the bottom.
 * Leaving out show means that the list is shown.
 */
type Props = {
  data: MenuItem[];
  styles?: StyleProp<ViewStyle>;
  onItemPressed?: () => void;
  show?: boolean;
};

/** Points. */
export const DROP_LIST_WIDTH = 220;
/**
 * Added to the height of the tabs and the safe area's bottom inset, so the list stands clear of
 * both.
 */
const GAP_ABOVE_TABS = 40;

/**
 * A required image is not a function, which is how the two kinds of icon are told apart.
 */
const Icon = ({ name: Name, color = colors.yelow }: NonNullable<MenuItem['icon']>) => (
  <View style={[styles.circle, { backgroundColor: color }]}>
    {typeof Name === 'function' ? (
      <Name width={20} height={20} color={colors.white} />
    ) : (
      <Picture source={Name} style={StyleSheet.absoluteFill} />
    )}
  </View>
);

type RowProps = PropsWithChildren<
  Pick<
    TouchableOpacityProps,
    'onPress' | 'accessibilityRole' | 'aria-checked' | 'aria-expanded'
  > & {
    /**
     * The id is left out because only the list needs it, as a key and to mark the waiting row.
     */
    item: Omit<MenuItem, 'id'>;
  }
>;

/** One line of a menu over the map. Its children stand at the end of the line. */
export const DropRow = ({ item, children, ...press }: RowProps) => (
  <ShadowWrapper containerViewStyle={styles.gap} viewStyle={styles.rounded}>
    <TouchableOpacity
      accessibilityRole="menuitem"
      accessibilityLabel={item.text}
      {...press}
      disabled={item.disabled}
      style={[styles.row, item.noActive && styles.faint]}
    >
      {item.icon && <Icon {...item.icon} />}
      <FittedText style={[styles.text, item.disabled && { color: colors.grey }]}>
        {item.text}
      </FittedText>
      {children}
    </TouchableOpacity>
  </ShadowWrapper>
);

/** The menu that stands over the tab bar's centre button. */
export const DropList = ({ data, styles: extra, onItemPressed, show = true }: Props) => {
  const { bottom } = useSafeAreaInsets();
  const isMounted = useMounted();
  // The id of one row at most: it is disabled and shows the spinner, while the others can still be
  // pressed.
  const [waiting, setWaiting] = useState<string>();
  // This return must stay below the hooks, which React needs to run in the same order at each
  // render.
  if (!show) return null;
  const press = async ({ id, waitsFor, action }: MenuItem) => {
    // Undefined means that there is nothing to wait for: the action then runs at once, without a
    // spinner.
    const answer = waitsFor?.();
    if (answer) {
      setWaiting(id);
      await answer;
      // The menu may have been closed during the wait, and then the action must no longer run.
      if (!isMounted()) return;
    }
    action?.();
    // Comes last because the owner may take the list away in answer, as CenterMenuProvider does.
    onItemPressed?.();
  };
  return (
    <View
      accessibilityRole="menu"
      style={[
        styles.list,
        { bottom: NAVIGATION_BOTTOM_TABS_HEIGHT + bottom + GAP_ABOVE_TABS },
        extra,
      ]}
    >
      {data.map(item => (
        <DropRow
          key={item.id}
          item={{ ...item, disabled: item.disabled || waiting === item.id }}
          onPress={() => press(item)}
        >
          {waiting === item.id && <ActivityIndicator color={colors.yelow} />}
        </DropRow>
      ))}
    </View>
  );
};

/**
 * The list is centred by putting its left edge at the middle and pulling it back by half its
 * width: 220 / 2 is 110 points.
 */
const styles = StyleSheet.create({
  list: {
    position: 'absolute',
    left: '50%',
    marginLeft: -DROP_LIST_WIDTH / 2,
    width: DROP_LIST_WIDTH,
    padding: 10,
    paddingBottom: 0,
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: colors['light-grey2'],
  },
  gap: { marginBottom: 10 },
  rounded: { borderRadius: 10 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 52,
    paddingVertical: 8,
    paddingHorizontal: 10,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  faint: { opacity: 0.6 },
  circle: {
    width: 30,
    height: 30,
    borderRadius: 15,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { flex: 1, textAlign: 'left', fontSize: 16, color: colors.brown },
});
