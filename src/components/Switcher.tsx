import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '../resources/colors';
import { onKeys } from './onKeys';

type Props<Type> = {
  status?: boolean;
  /** Takes the wished state; the switch waits for its answer, and false refuses. */
  onSwitch?: (status: boolean, type: Type | false) => unknown;
  type?: Type;
  disabled?: boolean;
  activeColor?: string;
  width?: number;
  height?: number;
  accessibilityLabel?: string;
};

/** What the owner hands over wins: its next word ends the wait and shows `status` again. */
const useOwnersStatus = (props: { status?: boolean }) => {
  const { status = false } = props;
  const [isOn, setOn] = useState(status);
  const [isWaiting, setWaiting] = useState(false);
  const [heard, setHeard] = useState(props);
  if (heard !== props) {
    setHeard(props);
    setOn(status);
    setWaiting(false);
  }
  return { isOn, setOn, isWaiting, setWaiting };
};

export const Switcher = <Type,>(props: Props<Type>) => {
  const {
    onSwitch,
    type = false,
    disabled = false,
    activeColor = '#4caf50',
    width = 40,
    height = 21,
    accessibilityLabel,
  } = props;
  const { isOn, setOn, isWaiting, setWaiting } = useOwnersStatus(props);
  const isLocked = disabled || isWaiting;

  const ask = async () => onSwitch?.(!isOn, type);
  const press = () => {
    if (isLocked) return;
    setWaiting(true);
    ask()
      .then(answer => answer !== false && setOn(!isOn))
      .finally(() => setWaiting(false));
  };

  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={accessibilityLabel}
      aria-checked={isOn}
      {...onKeys({ ' ': press })}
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
  // The track alone is too small for a glove.
  area: { padding: 12, margin: -12, borderRadius: 100 },
  track: { flexDirection: 'row', padding: 2, borderRadius: 100 },
  knob: { borderRadius: 100, backgroundColor: colors.white },
});
