import NativeSlider from '@react-native-community/slider';
import type { SliderView } from './Slider.types';

export const Slider: SliderView = props => {
  const { value, from, to, step = 1, onStart, onChange, color, label, valueText } = props;
  return (
    <NativeSlider
      style={{ width: '100%', height: 44 }}
      value={value}
      minimumValue={from}
      // Of one value alone nothing can be chosen, but a phone wants a range.
      maximumValue={Math.max(to, from + step)}
      disabled={to <= from}
      step={step}
      onSlidingStart={onStart}
      onValueChange={onChange}
      minimumTrackTintColor={color}
      maximumTrackTintColor="#8c8c8c"
      thumbTintColor={color}
      accessibilityLabel={label}
      accessibilityValue={{ text: valueText }}
    />
  );
};
