/*
 * Shows how many team invitations there are, gives the inbox button a loader to fetch them with,
 * and opens the screen that answers them. The count comes from the `invites` prop, not from the
 * loader's result, so it changes only when the parent passes another list.
 */
import { useNavigation } from '@react-navigation/native';
import { InboxButton } from '../../components/InboxButton';
import { useTranslation } from '../../resources/i18n';
import { INTERVALS } from '../../resources/intervals';
import { useAppDispatch } from '../../store/hooks';
import { getTeamInvites } from '../actions';
import type { TeamInviteRecord } from '../records';

/** A row that leads to the invitations that the user has received. */
export const TeamInvites = ({ invites }: { invites: TeamInviteRecord[] }) => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  return (
    <InboxButton
      label={t('invitations.title')}
      count={invites.length}
      load={() => dispatch(getTeamInvites())}
      every={INTERVALS.long}
      onPress={() => navigate('TeamInviteAccept')}
    />
  );
};
