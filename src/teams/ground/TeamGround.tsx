import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SectionTitle } from '../../components/SectionTitle';
import { Text } from '../../components/Text';
import { useFresh } from '../../components/useFresh';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { INTERVALS } from '../../resources/intervals';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { TeamRecord } from '../records';
import { getTeamGround } from './actions';
import { GroundBand } from './GroundBand';
import { type Ground, GroundChooser } from './GroundChooser';

type Props = { team: TeamRecord; isLeader: boolean };

const GroundSection = ({ team, isLeader }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const change = useAppSelector(state => state.teamReducer.teamMembersUpdater);
  /** Null when the team has no ground, undefined while nobody can tell. */
  const [ground, setGround] = useState<Ground | null>();

  const load = async () => {
    const found = await dispatch(getTeamGround(team.id));
    if (found !== false) setGround(found);
  };
  // The leader may choose a ground on another phone. Once the team has one, there is nothing more
  // to wait for.
  useFresh(load, ground ? undefined : INTERVALS.long, change);

  /**
   * Shows the new ground at once, then reads it again: an earlier request may still answer that
   * there is none.
   */
  const take = (given: Ground) => {
    setGround(given);
    load();
  };

  return (
    <View style={styles.section}>
      <SectionTitle>{t('huntingGround.title')}</SectionTitle>
      {ground ? (
        <GroundBand name={ground.name} color={ground.attributes?.color} />
      ) : isLeader && ground === null ? (
        <GroundChooser team={team} onGiven={take} />
      ) : (
        <Text style={styles.none}>{ground === null ? t('teamManage.noHuntingGround') : '…'}</Text>
      )}
    </View>
  );
};

/** A team's hunting ground. The leader chooses it once; then it stays. */
export const TeamGround = (props: Props) => <GroundSection key={props.team.id} {...props} />;

const styles = StyleSheet.create({
  section: { gap: 8 },
  none: {
    padding: 16,
    borderRadius: 10,
    backgroundColor: colors.lightGrey3,
    fontSize: 17,
    textAlign: 'center',
    color: colors.brown,
    overflow: 'hidden',
  },
});
