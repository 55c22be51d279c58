/*
 * Counts whole seconds down on the screen and calls `onFinished` at zero; one interval serves the
 * count, as the effect depends on `isOver` and not on `left`.
 */
import { useEffect, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '../../components/Text';
import { transformToDisplay } from '../../resources/utils';
import { useFn } from '../../resources/utils/hooks';

type Props = { seconds?: number; onFinished?: () => void; styles?: StyleProp<TextStyle> };

export const CountDown = ({ seconds, onFinished, styles }: Props) => {
  // A `seconds` of 0 is taken as not given, so it starts from 30, too.
  const [left, setLeft] = useState(seconds || 30);
  const finish = useFn(() => onFinished?.());
  const isOver = left <= 0;

  useEffect(() => {
    if (isOver) return finish();
    const timer = setInterval(() => setLeft(now => now - 1), 1000);
    return () => clearInterval(timer);
  }, [isOver, finish]);

  return <Text style={styles}>{transformToDisplay(Math.max(left, 0))}</Text>;
};
