import NativeSlider from '@react-native-community/slider';
import { StyleSheet, View } from 'react-native';
import type { SliderView } from './Slider.types';

const REST = '#8c8c8c';

type LineProps = { share: number; thickness: number; color: string };

/**
 * Drawn in place of the phone's own line, whose thickness is fixed. Can go when the package lets it
 * be set.
 */
const Line = ({ share, thickness, color }: LineProps) => (
  <View style={styles.line}>
    <View style={{ flex: share, height: thickness, backgroundColor: color }} />
    <View style={{ flex: 1 - share, height: thickness, backgroundColor: REST }} />
  </View>
);

/**
 * The package makes a list of all steps at each drawing. With more steps than this it slides
 * smoothly, and the value is rounded here. Can go when it makes no list.
 */
const MOST_STEPS = 500;

export const Slider: SliderView = props => {
  const { value, from, to, step = 1, onStart, onChange, label, valueText } = props;
  const { color, thickness } = props;
  const isSmooth = (to - from) / step > MOST_STEPS;
  const toStep = (at: number) => from + Math.round((at - from) / step) * step;
  return (
    <View>
      {thickness && <Line share={(value - from) / (to - from || 1)} {...{ thickness, color }} />}
      <NativeSlider
        style={styles.slider}
        value={value}
        minimumValue={from}
        // The phone's slider needs a range, even if there is only one value.
        maximumValue={Math.max(to, from + step)}
        disabled={to <= from}
        step={isSmooth ? 0 : step}
        onSlidingStart={onStart}
        onValueChange={at => onChange(isSmooth ? toStep(at) : at)}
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
