import NativeSlider from '@react-native-community/slider';
import { StyleSheet, View } from 'react-native';
import type { SliderView } from './Slider.types';

const REST = '#8c8c8c';

type LineProps = { share: number; thickness: number; color: string };

/** Stands for the phone's own line, whose thickness nobody can change. */
const Line = ({ share, thickness, color }: LineProps) => (
  <View style={styles.line}>
    <View style={{ flex: share, height: thickness, backgroundColor: color }} />
    <View style={{ flex: 1 - share, height: thickness, backgroundColor: REST }} />
  </View>
);

export const Slider: SliderView = props => {
  const { value, from, to, step = 1, onStart, onChange, label, valueText } = props;
  const { color, thickness } = props;
  return (
    <View>
      {thickness && <Line share={(value - from) / (to - from || 1)} {...{ thickness, color }} />}
      <NativeSlider
        style={styles.slider}
        value={value}
        minimumValue={from}
        // Of one value alone nothing can be chosen, but a phone wants a range.
        maximumValue={Math.max(to, from + step)}
        disabled={to <= from}
        step={step}
        onSlidingStart={onStart}
        onValueChange={onChange}
        minimumTrackTintColor={thickness ? 'transparent' : color}
        maximumTrackTintColor={thickness ? 'transparent' : REST}
        thumbTintColor={color}
        accessibilityLabel={label}
        accessibilityValue={{ text: valueText }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  slider: { width: '100%', height: 44 },
  line: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    // The thumb's middle stays this far from both ends.
    paddingHorizontal: 16,
  },
});
