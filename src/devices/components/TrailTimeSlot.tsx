import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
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

type Props = {
  /** Seconds. */
  value?: number;
  reset?: TrailReset;
  timeSlots?: typeof trailTimeSlots;
  onPress: (seconds: number) => void;
  /** Clears the trail, which then grows until it has the chosen length again; -1 takes that back. */
  onResetPress: (seconds: number) => void;
};

/** How long a trail is, and the button that clears it. Only what the user chooses is reported. */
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
      {timeSlots.map(({ label, value: length }) => {
        const isChosen = length === value;
        const isCleared = length === cleared;
        return (
          <View key={length}>
            {open === length && (
              <SheetPress
                style={[square, styles.reset, { bottom: side + 5 }, isCleared && styles.chosen]}
                onPress={() => onResetPress(isCleared ? -1 : length)}
              >
                <Text style={[styles.label, isCleared && styles.chosenLabel]}>
                  {t('button.reset')}
                </Text>
              </SheetPress>
            )}
            <ShadowWrapper disabled={isChosen}>
              <SheetPress
                isChosen={isChosen}
                style={[square, isChosen && styles.chosen]}
                onPress={() => choose(length)}
              >
                <Text style={[styles.label, isChosen && styles.chosenLabel]}>{label}</Text>
                {isChosen && isCleared && open !== length && (
                  <Text style={styles.mark}>{t('button.reset')}</Text>
                )}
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
  label: { fontFamily: 'Roboto-Bold', fontSize: 16, color: colors.black },
  chosenLabel: { color: colors.white },
  mark: { position: 'absolute', bottom: 4, fontSize: 11, color: colors.white },
});
