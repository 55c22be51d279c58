/*
 * Joins a label, an optional hint button and a switch into one settings row. The owner holds the
 * state: a press goes up to `onSwitch`, and `value` comes back down to the switch.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { colors } from '../resources/colors';
import { band, type HintProps, LabelWithHint } from './SettingBand';
import { ShadowWrapper } from './ShadowWrapper';
import { type OnSwitch, Switcher } from './Switcher';

type Props<Type> = HintProps & {
  label?: string;
  value?: boolean;
  /**
   * Handed to `onSwitch` as its second argument, so that one handler can serve several rows; false
   * arrives when it is missing.
   */
  type?: Type;
  onSwitch?: OnSwitch<Type>;
  containerStyle?: StyleProp<ViewStyle>;
  disableShadow?: boolean;
};

export const SwitchSetting = <Type,>({
  label,
  value,
  type,
  onSwitch,
  containerStyle,
  disableShadow = false,
  ...hint
}: Props<Type>) => {
  // The compiler must not skip a redraw: each one shows the owner's state again, even with the same
  // `value`.
  'use no memo';
  // The row's look goes in as `viewStyle`, which applies with and without the shadow.
  return (
    <ShadowWrapper disabled={disableShadow} viewStyle={[band.row, containerStyle]}>
      <LabelWithHint label={label} {...hint} />
      <Switcher
        accessibilityLabel={label}
        status={value}
        type={type}
        onSwitch={onSwitch}
        activeColor={colors.green2}
        width={45}
        height={27}
      />
    </ShadowWrapper>
  );
};
