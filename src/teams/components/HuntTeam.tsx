/*
 * Shows one team as a row with the names of its other members; pressing it opens the team, and its
 * end button deletes or leaves it.
 */
import { userData$ } from '../../account/selectors';
import { storedPicture } from '../../api/storedPicture';
import { GroupRow } from '../../components/GroupRow';
import { useTranslation } from '../../resources/i18n';
import { INTERVALS } from '../../resources/intervals';
import { navigate } from '../../resources/navigation';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { endTeam } from '../endTeam';
import type { TeamRecord } from '../records';
import { useTeamMembers } from '../useTeamMembers';

/**
 * The label depends on whether the team's `user_id` is the user's own id, but both cases dispatch
 * the same `endTeam`.
 */
export const HuntTeam = ({ team }: { team: TeamRecord }) => {
  const { id, name, photo, user_id } = team;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { id: userId } = useAppSelector(userData$);
  const { members } = useTeamMembers(id, INTERVALS.long);
  // Stays undefined until the members have come, which differs from an empty list: only when they
  // are known is the text for a team without others passed on.
  const others = members?.filter(member => member.id !== userId);
  return (
    <GroupRow
      name={name}
      data={others?.map(other => other.name)}
      emptyText={members ? t('teams.noMembersInTeam') : undefined}
      imageSource={storedPicture('team/photo/thumbs', photo)}
      onPress={() => navigate('Team', { team })}
      endLabel={t(user_id === userId ? 'delete' : 'leave')}
      onEnd={() => dispatch(endTeam(team))}
    />
  );
};
