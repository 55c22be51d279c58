import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { userData$ } from '../../account/selectors';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { getImageSource } from '../../components/avatars';
import { Button } from '../../components/Button';
import { ask } from '../../components/ConfirmationModalNew';
import { EmptyList } from '../../components/EmptyList';
import { EndButton } from '../../components/form/BigButton';
import { FormScroll } from '../../components/form/FormScroll';
import { Participant } from '../../components/Participant';
import { ScreenFrame } from '../../components/ScreenFrame';
import { card, Section } from '../../components/Section';
import { SectionTitle } from '../../components/SectionTitle';
import { Text } from '../../components/Text';
import { showFailure } from '../../components/toast';
import { useFresh } from '../../components/useFresh';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { INTERVALS } from '../../resources/intervals';
import { useParams } from '../../resources/navigation';
import { useTimezoneUTC } from '../../resources/timezones';
import { useLastKnown } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { TeamPicture } from '../../teams/components/TeamPicture';
import { sharedTeams$ } from '../../teams/selectors';
import { leaveHunt, openHuntWithInvites, quitForSure } from '../actions';
import { CheckListButton } from '../checkList/CheckListButton';
import { Attendance } from '../details/Attendance';
import { HuntMembersModal, type PeopleKind } from '../details/HuntMembersModal';
import { showHuntGround } from '../details/showHuntGround';
import type { HuntInviteeRecord, HuntRecord } from '../records';
import { useHuntPeople, useListedHunt } from '../shownHunt';

type Props = { hunt: HuntRecord };

const Location = ({ hunt }: Props) => {
  const { t } = useTranslation();
  const { isFocused } = useNavigation();
  const dispatch = useAppDispatch();
  const [isLoading, setLoading] = useState(false);
  const show = async () => {
    setLoading(true);
    await dispatch(showHuntGround(hunt, isFocused));
    setLoading(false);
  };
  return (
    <Section title={t('hunt.sections.location')}>
      <View style={styles.location}>
        <Text numberOfLines={1} style={styles.text}>
          {hunt.name}
        </Text>
        <Button loading={isLoading} onPress={show}>
          {t('hunt.seeLocation')}
        </Button>
      </View>
    </Section>
  );
};

/** Who comes, and who has not answered; a press tells their names. */
const Invites = ({ hunt }: Props) => {
  const { t } = useTranslation();
  const { members, declined, pending } = useHuntPeople(hunt.id);
  const [shown, setShown] = useState<{ type: PeopleKind; members: HuntInviteeRecord[] }>();
  const lists: Record<PeopleKind, HuntInviteeRecord[]> = {
    accepted: members.filter(({ user_id }) => user_id !== hunt.user_id),
    declined,
    pending,
  };
  return (
    <View style={{ gap: 4 }}>
      <SectionTitle>{t('hunt.sections.invites')}</SectionTitle>
      <View style={styles.counters}>
        {(Object.keys(lists) as PeopleKind[]).map(type => (
          <Pressable
            key={type}
            accessibilityRole="button"
            accessibilityLabel={`${t(type)}: ${lists[type].length}`}
            style={[card, styles.counter]}
            onPress={() => setShown({ type, members: lists[type] })}
          >
            <Text style={styles.count}>{lists[type].length}</Text>
            <Text numberOfLines={1} style={styles.kind}>
              {t(type)}
            </Text>
          </Pressable>
        ))}
      </View>
      {shown && (
        <HuntMembersModal isVisible {...shown} hunt={hunt} onClose={() => setShown(undefined)} />
      )}
    </View>
  );
};

/** Asks first. `onLeft` closes the screen. */
const useLeaving = ({ id, ongoing }: HuntRecord, onLeft: () => void) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [isLeaving, setLeaving] = useState(false);
  const leave = async () => {
    setLeaving(true);
    const isSure = await ask({
      label: t('hunt.leave.title'),
      messages: [{ message: t('hunt.leave.message') }],
      confirmText: t('button.confirm'),
      cancelText: t('button.cancel'),
    });
    if (isSure) {
      const payload = JSON.stringify({ id, ongoing: ongoing === 1 });
      dispatch(logAction({ activityId: activity.huntLeft, payload }));
      if (await dispatch(quitForSure(leaveHunt, id))) return onLeft();
      showFailure('errorScreen.somethingWentWrong');
    }
    setLeaving(false);
  };
  return { isLeaving, leave };
};

const Details = ({ hunt, onLeft }: Props & { onLeft: () => void }) => {
  const { t } = useTranslation();
  const isLeader = useAppSelector(userData$).id === hunt.user_id;
  const { members } = useHuntPeople(hunt.id);
  const leader = useLastKnown(members.find(({ user_id }) => user_id === hunt.user_id));
  const team = useAppSelector(sharedTeams$).find(({ id }) => id === hunt.team_id);
  const start = useTimezoneUTC(hunt.start, 'lll');
  const { isLeaving, leave } = useLeaving(hunt, onLeft);

  if (!leader)
    return (
      <EmptyList read="getHunters">
        <ActivityIndicator size="large" color={colors.yelow} />
      </EmptyList>
    );
  return (
    <FormScroll>
      <View style={{ alignItems: 'center' }}>
        <TeamPicture photo={team?.photo} size={72} />
      </View>
      {!isLeader && hunt.ongoing === 0 && <Attendance isLeaving={isLeaving} onCantCome={leave} />}
      <Section title={t('hunt.sections.leader')}>
        <Participant showName name={leader.name} imageSource={getImageSource(leader)} />
      </Section>
      <Section title={t('hunt.sections.date')}>{start}</Section>
      <Location hunt={hunt} />
      {hunt.description ? (
        <Section title={t('hunt.sections.description')}>
          <ScrollView nestedScrollEnabled style={{ maxHeight: 190 }}>
            <Text style={styles.text}>{hunt.description}</Text>
          </ScrollView>
        </Section>
      ) : null}
      <Invites hunt={hunt} />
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
  useFresh(() => dispatch(openHuntWithInvites(huntId)), INTERVALS.medium, huntId);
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
  text: { fontSize: 17, lineHeight: 23, color: colors.brown },
  location: { gap: 12, paddingVertical: 6 },
  counters: { flexDirection: 'row', gap: 10 },
  counter: { flex: 1, alignItems: 'center', minHeight: 72, paddingHorizontal: 4 },
  count: { fontFamily: 'Roboto-Bold', fontSize: 24, color: colors.brown },
  kind: { fontSize: 15, color: colors.brown },
});

export default HuntDetails;
