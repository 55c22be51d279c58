/*
 * Shows one hunt: its leader, start, place, description and invitation counts, with a way out for
 * those who don't lead it. `HuntDetails` takes the number from the route, keeps the data fresh and
 * draws the body once the hunt is in the list. `Details` then waits for the people, or for the
 * news that they couldn't be read. Leaving, before or during the hunt, runs through the one
 * `leave` of `useLeaving`, which is also given the callback that closes the screen.
 */
import { useNavigation } from '@react-navigation/native';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { userData$ } from '../../account/selectors';
import { useAnswer } from '../../api/readOutcomes';
import { getImageSource } from '../../components/avatars';
import { Button } from '../../components/Button';
import { EndButton } from '../../components/form/BigButton';
import { FormScroll } from '../../components/form/FormScroll';
import { Participant } from '../../components/Participant';
import { ScreenFrame } from '../../components/ScreenFrame';
import { Section } from '../../components/Section';
import { Text } from '../../components/Text';
import { useFresh } from '../../components/useFresh';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { INTERVALS } from '../../resources/intervals';
import { useParams } from '../../resources/navigation';
import { useTimezoneUTC } from '../../resources/timezones';
import { useBusy, useLastKnown } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { TeamPicture } from '../../teams/components/TeamPicture';
import { allTeams$ } from '../../teams/selectors';
import { openHuntWithInvites } from '../actions';
import { CheckListButton } from '../checkList/CheckListButton';
import { Attendance } from '../details/Attendance';
import { InviteCounters } from '../details/InviteCounters';
import { showHuntGround } from '../details/showHuntGround';
import { useLeaving } from '../details/useLeaving';
import type { HuntRecord } from '../records';
import { useHuntPeople, useListedHunt } from '../shownHunt';

type Props = { hunt: HuntRecord };

const Location = ({ hunt }: Props) => {
  const { t } = useTranslation();
  const { isFocused } = useNavigation();
  const dispatch = useAppDispatch();
  const [isLoading, whileLoading] = useBusy();
  // `isFocused` is handed over as a function, not called here, so that it can be asked at a later
  // moment, when the user may have moved on. The button shows its loading state for as long as the
  // dispatched work takes.
  const show = () => whileLoading(dispatch(showHuntGround(hunt, isFocused)));
  return (
    <Section title={t('hunt.sections.location')}>
      <View style={styles.location}>
        <Text style={styles.text}>{hunt.name}</Text>
        <Button loading={isLoading} onPress={show}>
          {t('hunt.seeLocation')}
        </Button>
      </View>
    </Section>
  );
};

const Details = ({ hunt, onLeft }: Props & { onLeft: () => void }) => {
  const { t } = useTranslation();
  // Decides on both ways out below: a leader gets neither the attendance choice nor the leave
  // button.
  const isLeader = useAppSelector(userData$).id === hunt.user_id;
  const { members } = useHuntPeople(hunt.id);
  // Compares `user_id` on both sides, because a member's own `id` is a different number: a hunt
  // with `user_id` 5 finds the member `{ id: 31, user_id: 5 }`. While no members have come the
  // search gives undefined.
  const leader = useLastKnown(members.find(({ user_id }) => user_id === hunt.user_id));
  // The team may not be among the user's teams; the picture is then drawn without a photo.
  const team = useAppSelector(allTeams$).find(({ id }) => id === hunt.team_id);
  const start = useTimezoneUTC(hunt.start, 'lll');
  const { isLeaving, leave } = useLeaving(hunt, onLeft);

  // A leader may have given up his account since.
  const havePeopleCome = leader !== undefined || members.length > 0;
  // Without a signal the phone still knows when and where.
  const isAlone = useAnswer('getHunters') === false;
  // Waits only while there are no people and the read hasn't failed. The comparison with false
  // matters: an answer that is still undefined must keep the spinner, not count as a failure.
  if (!havePeopleCome && !isAlone)
    return <ActivityIndicator size="large" color={colors.yelow} style={styles.loading} />;
  // For those who don't lead, `ongoing` picks the way out: 0 gives the attendance choice, 1 the
  // leave button, and a finished hunt, below 0, neither. An empty description drops its whole
  // section, and the counters are left out when no people could be loaded.
  return (
    <FormScroll>
      <View style={{ alignItems: 'center' }}>
        <TeamPicture photo={team?.photo} size={72} />
      </View>
      {!isLeader && hunt.ongoing === 0 && <Attendance isLeaving={isLeaving} onCantCome={leave} />}
      {leader && (
        <Section title={t('hunt.sections.leader')}>
          <Participant showName name={leader.name} imageSource={getImageSource(leader)} />
        </Section>
      )}
      <Section title={t('hunt.sections.date')}>{start}</Section>
      <Location hunt={hunt} />
      {hunt.description ? (
        <Section title={t('hunt.sections.description')}>
          <ScrollView nestedScrollEnabled style={{ maxHeight: 190 }}>
            <Text style={styles.text}>{hunt.description}</Text>
          </ScrollView>
        </Section>
      ) : null}
      {havePeopleCome && <InviteCounters hunt={hunt} />}
      {!isLeader && hunt.ongoing === 1 && (
        <EndButton loading={isLeaving} onPress={leave}>
          {t('hunt.leave.buttonTitle')}
        </EndButton>
      )}
    </FormScroll>
  );
};

/** A hunt for those who do not lead it, and for all once it is over. */
const HuntDetails = () => {
  const { huntId } = useParams<'HuntDetails'>();
  const dispatch = useAppDispatch();
  const { hunt, close } = useListedHunt(huntId);
  // Needs nothing but the number, so the read starts even when the hunt isn't listed yet. Until it
  // is, the title is empty and there is no body.
  useFresh(() => dispatch(openHuntWithInvites(huntId)), INTERVALS.medium, huntId);
  // The key mounts `Details` anew for another hunt, so that the last known leader of one hunt
  // can't appear in the next.
  return (
    <ScreenFrame
      bgFill
      title={hunt?.name ?? ''}
      renderRight={hunt?.ongoing === 1 && <CheckListButton from="hunt details" />}
    >
      {hunt && <Details key={huntId} hunt={hunt} onLeft={close} />}
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  loading: { marginTop: 40 },
  text: { fontSize: 17, lineHeight: 23, color: colors.brown },
  location: { gap: 12, paddingVertical: 6 },
});

export default HuntDetails;
