import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { FittedText } from '../../components/FittedText';
import { widthOf } from '../../components/fitText';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { SheetPress } from '../../components/SheetPress';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import type { TrailReset } from '../records';

const trailTimeSlots = [
  { label: 'off', value: 0 },
  { label: '10m', value: 600 },
  { label: '30m', value: 1800 },
  { label: '1h', value: 3600 },
  { label: '3h', value: 10800 },
  { label: '6h', value: 21600 },
];

const GAP = 8;
const MARGIN = 14;
const WIDEST = 64;
const [SIZE, PADDING] = [16, 8];

type Props = {
  /** The trail's length in seconds; 0 hides the trail. */
  value?: number;
  reset?: TrailReset;
  timeSlots?: typeof trailTimeSlots;
  onPress: (seconds: number) => void;
  /** Clears the trail, which then grows until it has the chosen length again; -1 undoes that. */
  onResetPress: (seconds: number) => void;
};

/** Lets the user choose how long a trail is, and clear the trail. */
export const TrailTimeSlot = ({
  value,
  reset,
  timeSlots = trailTimeSlots,
  onPress,
  onResetPress,
}: Props) => {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const [open, setOpen] = useState<number>();
  const room = width - 2 * MARGIN - GAP * (timeSlots.length - 1);
  const side = Math.min(WIDEST, room / timeSlots.length);
  const word = t('button.reset');
  const wordWidth = SIZE * widthOf(word) + 2 * PADDING;
  const square = [styles.slot, { width: side, height: side }];
  const isActive = reset && reset.duration > 0 && Date.parse(reset.expirationTime) > Date.now();
  const cleared = isActive ? reset.duration : undefined;

  const choose = (length: number) => {
    setOpen(open === length || !length ? undefined : length);
    if (length !== value && cleared) onResetPress(-1);
    onPress(length);
  };

  return (
    <View style={styles.row}>
      {timeSlots.map(({ label, value: length }, place) => {
        const isChosen = length === value;
        const isCleared = length === cleared;
        const isMarked = isChosen && isCleared && open !== length;
        return (
          <View key={length}>
            {open === length && (
              <SheetPress
                style={[
                  square,
                  styles.reset,
                  // A long word needs more room, towards the middle of the row.
                  place < timeSlots.length / 2 ? { left: 0 } : { right: 0 },
                  { bottom: side + 5, width: Math.max(side, wordWidth) },
                  isCleared && styles.chosen,
                ]}
                onPress={() => onResetPress(isCleared ? -1 : length)}
              >
                <Text style={[styles.label, isCleared && styles.chosenLabel]}>{word}</Text>
              </SheetPress>
            )}
            <ShadowWrapper disabled={isChosen}>
              <SheetPress
                isChosen={isChosen}
                style={[square, isChosen && styles.chosen]}
                onPress={() => choose(length)}
              >
                <Text
                  style={[
                    styles.label,
                    isChosen && styles.chosenLabel,
                    isMarked && styles.markedLabel,
                  ]}
                >
                  {label}
                </Text>
                {isMarked && <FittedText style={styles.mark}>{word}</FittedText>}
              </SheetPress>
            </ShadowWrapper>
          </View>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  slot: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  reset: { position: 'absolute', zIndex: 1, boxShadow: '0 1px 8px rgba(0,0,0,0.3)' },
  chosen: { backgroundColor: colors.yelow },
  label: { fontFamily: 'Roboto-Bold', fontSize: SIZE, color: colors.black },
  chosenLabel: { color: colors.white },
  markedLabel: { fontSize: 14, lineHeight: 15 },
  mark: { fontSize: 11, color: colors.white },
});
