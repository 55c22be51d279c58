/*
 * Draws one block for each kind of part: a heading, a button to add a part, and a row for each
 * part there is. The parent owns the list. A tap goes back to it through onAdd with the kind, or
 * through onOpen with the whole record, and nothing is loaded or changed here.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { band } from '../../../components/SettingBand';
import { ShadowWrapper } from '../../../components/ShadowWrapper';
import { Text } from '../../../components/Text';
import { colors } from '../../../resources/colors';
import { useTranslation } from '../../../resources/i18n';
import type { GeofenceRecord } from '../../records';
import { SUB_AREAS, type SubAreaType } from '../../records';

type Props = {
  /**
   * May be undefined, as when the editor has no ground at hand; it then counts as an empty list.
   */
  areas?: GeofenceRecord[];
  onOpen: (area: GeofenceRecord) => void;
  onAdd: (kind: SubAreaType) => void;
};

/**
 * The order here is the order on the screen. `kind` is at once the value to filter by, the React
 * key of the block and what onAdd receives.
 */
const kinds = [
  { kind: SUB_AREAS.forbidden_area, title: 'huntingGround.sub.forbiddenAreas' },
  { kind: SUB_AREAS.sub_area, title: 'huntingGround.sub.subAreas' },
] as const;

/** Lists the forbidden areas and the sub-areas of a hunting ground. */
export const SubAreas = ({ areas = [], onOpen, onAdd }: Props) => {
  const { t } = useTranslation();
  return kinds.map(({ kind, title }) => {
    // The kind of a part is kept in its `description`, so a record with any other description
    // shows up in neither block. A block without parts keeps its heading and button; otherwise
    // nobody could add the first one.
    const ofKind = areas.filter(({ description }) => description === kind);
    return (
      <View key={kind} style={styles.block}>
        <View style={styles.head}>
          <Text accessibilityRole="header" style={styles.caption}>
            {t(title)}
          </Text>
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={`${t('button.add')}: ${t(title)}`}
            style={styles.add}
            onPress={() => onAdd(kind)}
          >
            <MaterialCommunityIcons name="plus" size={20} color={colors.white} />
            <Text style={styles.addText}>{t('button.add')}</Text>
          </TouchableOpacity>
        </View>
        {ofKind.map(area => (
          <TouchableOpacity
            key={area.id}
            accessibilityRole="button"
            accessibilityLabel={area.name}
            onPress={() => onOpen(area)}
          >
            <ShadowWrapper viewStyle={[band.row, styles.row]}>
              <Text style={band.label}>{area.name}</Text>
              <MaterialCommunityIcons name="chevron-right" size={24} color={colors.grey} />
            </ShadowWrapper>
          </TouchableOpacity>
        ))}
      </View>
    );
  });
};

/**
 * The radius of `add` is half its minimum height, 22 of 44, which makes the ends of the button
 * round.
 */
const styles = StyleSheet.create({
  block: { gap: 8, marginTop: 8 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  caption: { marginLeft: 4, fontFamily: 'Roboto-Medium', fontSize: 16, color: colors.brown },
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 44,
    paddingLeft: 12,
    paddingRight: 18,
    borderRadius: 22,
    backgroundColor: colors.yelow,
  },
  addText: { fontFamily: 'Roboto-Medium', fontSize: 16, color: colors.white },
  row: { minHeight: 56 },
});
