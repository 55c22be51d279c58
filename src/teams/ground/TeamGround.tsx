import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GeofenceRecord } from '../../annotations/records';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useFn, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { TeamRecord } from '../records';
import { getTeamGround } from './actions';
import { GroundBand } from './GroundBand';

type Props = { team: TeamRecord; isLeader: boolean };

/** A team's hunting ground; its leader can give it one as long as it has none. */
export const TeamGround = ({ team }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const change = useAppSelector(state => state.teamReducer.teamMembersUpdater);
  const isConnected = useAppSelector(state => state.settingsReducer.hasNetworkConnection);
  /** Null for none, nothing while nobody can tell. */
  const [ground, setGround] = useState<GeofenceRecord | null>();

  const load = useFn(async () => {
    const found = await dispatch(getTeamGround(team.id));
    if (isMounted() && found !== false) setGround(found);
  });
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: each of them may have changed the ground
    useCallback(() => {
      load();
    }, [load, team.id, change, isConnected]),
  );

  if (ground === undefined) return null;
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={styles.title}>
        {t('huntingGround.title')}
      </Text>
      {ground ? (
        <GroundBand name={ground.name} color={ground.attributes?.color} />
      ) : (
        <GroundBand name={t('teamManage.noHuntingGround')} color={colors.lightGrey3} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  section: { gap: 8 },
  title: { marginLeft: 4, fontFamily: 'Roboto-Medium', fontSize: 16, color: colors.brown },
});
