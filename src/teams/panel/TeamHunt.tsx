import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, View } from 'react-native';
import { userData$ } from '../../account/selectors';
import { getImageSource } from '../../components/avatars';
import { Button } from '../../components/Button';
import { Participant } from '../../components/Participant';
import { card, Section } from '../../components/Section';
import { Text } from '../../components/Text';
import { useElapsed } from '../../hunts/elapsed';
import { manageHunt } from '../../hunts/manageHunt';
import type { HuntRecord } from '../../hunts/records';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { navigate } from '../../resources/navigation';
import { useTimezoneUTC } from '../../resources/timezones';
import { useAppDispatch, useAppSelector } from '../../store/hooks';

type Props = { hunt: HuntRecord };

const Members = ({ hunt }: Props) => {
  const members = useAppSelector(state => state.huntReducer.team);
  if (members.length === 0) return null;
  return (
    <View style={card}>
      {members.map(member => (
        <Participant
          key={member.id}
          showName
          name={member.name}
          imageSource={getImageSource(member)}
          nameStyle={{ fontFamily: 'Roboto-Bold', fontSize: 17 }}
          isLeader={member.user_id === hunt.user_id}
          isSharing={member.sharingPosition}
        />
      ))}
    </View>
  );
};

const ElapsedTime = ({ start }: Pick<HuntRecord, 'start'>) => {
  const { t } = useTranslation();
  return (
    <View accessibilityLabel={t('hunt.sections.elapsedTime')} style={[card, styles.time]}>
      <MaterialCommunityIcons name="timer-outline" size={24} color={colors.yelow} />
      <Text style={styles.clock}>{useElapsed(start)}</Text>
    </View>
  );
};

const TextSection = ({ title, text }: { title: string; text?: string | null }) =>
  text?.trim() ? <Section title={title}>{text}</Section> : null;

/** Leads the hunt's leader to its planning, and all others to its details. */
const HuntButton = ({ hunt }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { id: userId } = useAppSelector(userData$);
  const isLeader = hunt.user_id === userId;
  const open = () => {
    if (isLeader) dispatch(manageHunt(hunt));
    else navigate('HuntDetails', { huntId: hunt.id });
  };
  return (
    <Button isGestureTouchable onPress={open}>
      {t(isLeader ? 'hunt.manageHunt' : 'details')}
    </Button>
  );
};

/** Details of the team's current hunt. */
export const TeamHunt = ({ hunt }: Props) => {
  const { t } = useTranslation();
  const ground = useAppSelector(state => state.userReducer.geofences[0]?.name);
  const start = useTimezoneUTC(hunt.start, 'LLLL');
  return (
    <View style={{ gap: 12 }}>
      <Members hunt={hunt} />
      <TextSection title={t('hunt.sections.date')} text={start} />
      {hunt.ongoing === 1 && <ElapsedTime start={hunt.start} />}
      <TextSection title={t('hunt.sections.location')} text={ground || hunt.name} />
      <TextSection title={t('hunt.sections.description')} text={hunt.description} />
      <HuntButton hunt={hunt} />
    </View>
  );
};

const styles = StyleSheet.create({
  time: { flexDirection: 'row', justifyContent: 'flex-start', alignItems: 'center', gap: 10 },
  clock: {
    fontFamily: 'Roboto-Medium',
    fontSize: 22,
    fontVariant: ['tabular-nums'],
    color: colors.brown,
  },
});
