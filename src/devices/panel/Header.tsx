/*
 * Lays out the portrait, the name, the age of the last position and the figures that suit the
 * entry. The user's own entry gets the compass button and the walking figures, and whatever isn't
 * a person gets the device figures. The whole area is one touch target that moves the surrounding
 * bottom sheet, so it has to be rendered inside that sheet.
 */
import { TouchableOpacity, useBottomSheet } from '@gorhom/bottom-sheet';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import type { ShownRecord } from '../../tracking/records';
import { ageColor, ageText, useAge } from './age';
import { DeviceFigures } from './DeviceFigures';
import { fixTimeOf, isPerson } from './entry';
import { CompassButton, OwnFigures } from './OwnFigures';
import { Portrait } from './Portrait';

type Props = { entry: ShownRecord };

const AgeLabel = ({ entry }: Props) => {
  const { t } = useTranslation();
  // The age decides both the colour and the text; where there is no text for it, the label says
  // that it isn't available.
  const age = useAge(fixTimeOf(entry));
  return (
    <View style={[styles.age, { backgroundColor: ageColor(age) }]}>
      <Text style={styles.ageText}>{ageText(age) ?? t('notAvailable')}</Text>
    </View>
  );
};

/**
 * The upper part of the panel, which is all that can be seen of a low panel. A press pulls the
 * panel up, the next press down again.
 */
export const Header = ({ entry }: Props) => {
  const { animatedIndex, snapToIndex } = useBottomSheet();
  // The index is a fraction while the sheet is moving: at 0.3 a press sends it up to stop 1, at
  // 0.7 down to stop 0. It is read at the press, so the header needn't render again as the sheet
  // moves.
  const turn = () => snapToIndex(animatedIndex.get() < 0.5 ? 1 : 0);
  return (
    <TouchableOpacity
      accessible={false}
      activeOpacity={1}
      disabled={entry.isMy}
      style={styles.row}
      onPress={turn}
    >
      <Portrait entry={entry} />
      <View style={styles.facts}>
        <View style={styles.title}>
          <View style={{ flex: 1 }}>
            <Text accessibilityRole="header" numberOfLines={1} style={styles.name}>
              {entry.name}
            </Text>
            <AgeLabel entry={entry} />
          </View>
          {entry.isMy && <CompassButton />}
        </View>
        {entry.isMy && <OwnFigures />}
        {!isPerson(entry) && <DeviceFigures device={entry} />}
      </View>
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 104,
    paddingLeft: 8,
    paddingRight: 14,
  },
  facts: { flex: 1, gap: 6 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { fontFamily: 'Roboto-Bold', fontSize: 20, lineHeight: 24, color: colors.black },
  age: { alignSelf: 'flex-start', borderRadius: 8, paddingHorizontal: 8 },
  ageText: { fontFamily: 'Roboto-Medium', fontSize: 16, lineHeight: 22, color: colors.brown },
});
