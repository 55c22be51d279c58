import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '../resources/colors';
import { useBusy, useFn } from '../resources/utils/hooks';

export type OnSwitch<Type> = (
  status: boolean,
  type: Type | false,
  // biome-ignore lint/suspicious/noConfusingVoidType: the setter of a state gives nothing
) => boolean | void | Promise<boolean>;

type Props<Type> = {
  status?: boolean;
  /**
   * Gets the wished state and gives the outcome: true moves the switch at once, false leaves it. A
   * handler that sets `status` itself needs to give nothing.
   */
  onSwitch?: OnSwitch<Type>;
  type?: Type;
  disabled?: boolean;
  activeColor?: string;
  width?: number;
  height?: number;
  accessibilityLabel?: string;
};

export const Switcher = <Type,>(props: Props<Type>) => {
  const {
    status = false,
    onSwitch,
    type = false,
    disabled = false,
    activeColor = '#4caf50',
    width = 40,
    height = 21,
    accessibilityLabel,
  } = props;
  const [isWaiting, whileWaiting] = useBusy();
  /**
   * A state that `onSwitch` has confirmed. Shown until the owner draws the switch with new
   * properties.
   */
  const [taken, setTaken] = useState<{ status: boolean; over: Props<Type> }>();
  const isOn = taken?.over === props ? taken.status : status;
  const isLocked = disabled || isWaiting;

  const take = useFn((wish: boolean) => setTaken({ status: wish, over: props }));
  const ask = async (wish: boolean) => onSwitch?.(wish, type);
  const press = () => {
    if (isLocked) return;
    const wish = !isOn;
    whileWaiting(ask(wish).then(answer => answer === true && take(wish)));
  };

  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={accessibilityLabel}
      aria-checked={isOn}
      disabled={isLocked}
      onPress={press}
      style={[styles.area, isLocked && { opacity: 0.3 }]}
    >
      <View
        style={[
          styles.track,
          { width, height, backgroundColor: isOn ? activeColor : colors.grey },
          isOn && { justifyContent: 'flex-end' },
        ]}
      >
        <View style={[styles.knob, { width: height - 4, height: height - 4 }]} />
      </View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  // A larger area for a finger in a glove: the track alone is too small.
  area: { padding: 12, margin: -12, borderRadius: 100 },
  track: { flexDirection: 'row', padding: 2, borderRadius: 100 },
  knob: { borderRadius: 100, backgroundColor: colors.white },
});
