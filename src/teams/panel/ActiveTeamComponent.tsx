import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { hasGroundsReply } from '../../annotations/actions';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppSelector } from '../../store/hooks';
import { TeamPicture } from '../components/TeamPicture';
import { activeTeam$, allTeams$ } from '../selectors';
import { NoTeamSign } from './TeamList';

const GroundName = () => {
  const { t } = useTranslation();
  const ground = useAppSelector(state => state.userReducer.geofences[0]?.name);
  const isKnown = useAppSelector(hasGroundsReply);
  return (
    <View style={styles.ground}>
      <MaterialCommunityIcons name="map-marker" size={20} color={colors.brown} />
      <Text numberOfLines={ground ? 1 : 2} style={[styles.groundName, !ground && styles.missing]}>
        {ground || (isKnown ? t('teamManage.noHuntingGround') : '…')}
      </Text>
    </View>
  );
};

/** The team whose ground the map shows. `children` stand at the end of its card. */
export const ActiveTeamComponent = ({ children }: PropsWithChildren) => {
  const { t } = useTranslation();
  const hasAny = useAppSelector(state => allTeams$(state).length > 0);
  const team = useAppSelector(activeTeam$);
  if (!hasAny) return null;
  return (
    <View style={[styles.card, { backgroundColor: team ? LIGHT_GREEN : colors.lightGrey3 }]}>
      {team ? <TeamPicture photo={team.photo} size={SIZE} /> : <NoTeamSign size={SIZE} />}
      <View style={styles.texts}>
        <Text
          accessibilityRole="header"
          numberOfLines={2}
          style={[styles.name, !team && { color: colors.textLight }]}
        >
          {team ? team.name : t('teams.noTeamSelected')}
        </Text>
        {team && <GroundName />}
      </View>
      {children}
    </View>
  );
};

const SIZE = 60;
const LIGHT_GREEN = '#dcefd5';

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 108,
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderRadius: 14,
  },
  texts: { flex: 1, gap: 4 },
  name: { fontFamily: 'Roboto-Medium', fontSize: 19, lineHeight: 23, color: colors.brown },
  ground: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  groundName: { flex: 1, fontSize: 16, color: colors.brown },
  missing: { fontFamily: 'Roboto-Italic', color: colors.textLight },
});
