import { type ReactNode, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { saveSoon } from '../../components/saveSoon';
import { Slider } from '../../platform/Slider';
import { colors } from '../../resources/colors';
import type { SymbolProps } from '../../resources/images/symbol';

/** Milliseconds without a further change until a size counts. */
const REST_MS = 400;

type Props = {
  label: string;
  /** A picture of what gets larger or smaller. */
  icon: (props: SymbolProps) => ReactNode;
  from: number;
  to: number;
  value: number;
  /**
   * The setting is the width of a line: the slider's own line shows it. Otherwise the slider's line
   * is thin.
   */
  isLine?: boolean;
  onChange: (value: number) => void;
};

/** Only the thumb takes the finger: whoever scrolls past or misses it changes nothing. */
const Guard = ({ share }: { share: number }) => (
  <View style={styles.guard}>
    <View collapsable={false} style={{ flex: share }} />
    <View style={styles.gap} />
    <View collapsable={false} style={{ flex: 1 - share }} />
  </View>
);

export const SizeSlider = ({ label, icon: Icon, from, to, value, isLine, onChange }: Props) => {
  const [shown, setShown] = useState({ value, at: value });
  if (shown.value !== value) setShown({ value, at: value });
  const { at } = shown;

  // The saving is not called off when the screen closes, so that a change just before that is kept.
  const callOff = useRef<() => void>(undefined);
  const change = (wish: number) => {
    setShown({ value, at: wish });
    callOff.current?.();
    callOff.current = saveSoon(() => onChange(wish), REST_MS);
  };

  const end = (size: number, limit: number) => (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${label}: ${limit}`}
      style={styles.end}
      onPress={() => change(limit)}
    >
      <Icon width={size} height={size} color={colors.yelow} />
    </Pressable>
  );

  return (
    <View style={styles.row}>
      {end(25, from)}
      <View style={styles.slider}>
        <Slider
          {...{ label, from, to }}
          value={at}
          color={colors.yelow}
          thickness={isLine ? at : 2}
          onChange={change}
        />
        <Guard share={(at - from) / (to - from)} />
      </View>
      {end(40, to)}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  end: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  slider: { flex: 1 },
  guard: { ...StyleSheet.absoluteFill, flexDirection: 'row', pointerEvents: 'box-none' },
  gap: { width: 48, pointerEvents: 'none' },
});
