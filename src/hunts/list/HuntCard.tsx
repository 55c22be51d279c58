/*
 * Draws one hunt with its team's picture, name, time, state and a row of buttons. The caller
 * decides on the time and the buttons; the card itself looks up the team and the user in the
 * store. From user and state it derives the button in the upper row: the leader can show a code
 * until the hunt is over, the others reach the check list while it is on.
 */
import { StyleSheet, View } from 'react-native';
import { userData$ } from '../../account/selectors';
import { Button } from '../../components/Button';
import { QrCodeButton } from '../../components/QrCodeButton';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useTimezoneUTC } from '../../resources/timezones';
import { useAppSelector } from '../../store/hooks';
import { TeamPicture } from '../../teams/components/TeamPicture';
import { allTeams$ } from '../../teams/selectors';
import { CheckListButton } from '../checkList/CheckListButton';
import type { HuntRecord } from '../records';
import { inviteByCode } from './inviteByCode';

export type CardButton = {
  /**
   * Is also the React key, so the buttons of one card need different labels.
   */
  label: string;
  /**
   * May be asynchronous: the card doesn't use the result, and a spinner depends on `isLoading`
   * alone.
   */
  callback: () => unknown;
  /** Marks the card's main button. */
  isPretty?: boolean;
  isLoading?: boolean;
};

/**
 * `subTitle` is a time as the backend writes it, in UTC, not a finished text; the card formats it.
 * Without `buttons` the lower row stays empty.
 */
type Props = { hunt: HuntRecord; subTitle: string; buttons?: CardButton[] };

/**
 * The flags are numbers, and the comparison with 1 turns them into booleans. A bare `0 &&` would
 * put the number 0 into a View, where React Native allows no loose text. Both labels can show at
 * once.
 */
const Labels = ({ hunt }: Pick<Props, 'hunt'>) => {
  const { t } = useTranslation();
  return (
    <View style={styles.labels}>
      {hunt.canceled === 1 && (
        <Text style={[styles.label, { color: colors.red }]}>{t('canceled')}</Text>
      )}
      {hunt.ongoing === 1 && (
        <Text style={[styles.label, { color: colors.green3 }]}>{t('ongoing')}</Text>
      )}
    </View>
  );
};

/** One hunt, with its server time and what can be done with it. */
export const HuntCard = ({ hunt, subTitle, buttons = [] }: Props) => {
  // Searching inside the selector means that the card is redrawn for a change of its own team, not
  // of any other. A team that isn't found gives undefined, and the picture then gets no photo.
  const team = useAppSelector(state => allTeams$(state).find(({ id }) => id === hunt.team_id));
  const isLeader = useAppSelector(userData$).id === hunt.user_id;
  // 0 is a planned hunt and 1 a running one; any other value, such as -1, counts as over and takes
  // the leader's code button away.
  const isOver = hunt.ongoing !== 0 && hunt.ongoing !== 1;
  return (
    <ShadowWrapper viewStyle={styles.card}>
      <View style={styles.row}>
        <TeamPicture photo={team?.photo} size={50} />
        <View style={styles.texts}>
          <Text accessibilityRole="header" numberOfLines={2} style={styles.title}>
            {hunt.name}
          </Text>
          <Text style={styles.time}>{useTimezoneUTC(subTitle, 'llll')}</Text>
          <Labels hunt={hunt} />
        </View>
        {isLeader && !isOver && <QrCodeButton onPress={() => inviteByCode(hunt)} />}
        {!isLeader && hunt.ongoing === 1 && <CheckListButton from="hunt card" />}
      </View>
      <View style={styles.buttons}>
        {buttons.map(({ label, callback, isPretty, isLoading }) => (
          <Button
            key={label}
            loading={isLoading}
            opacityStyle={{ flex: 1 }}
            style={[styles.button, !isPretty && { backgroundColor: colors.lightGrey3 }]}
            textStyle={!isPretty && { color: colors.brown }}
            onPress={callback}
          >
            {label}
          </Button>
        ))}
      </View>
    </ShadowWrapper>
  );
};

const styles = StyleSheet.create({
  card: { padding: 16, gap: 12, borderRadius: 14, backgroundColor: colors.white },
  row: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 3 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 18, color: colors.brown },
  time: { fontSize: 15, color: colors.brown },
  labels: { flexDirection: 'row', gap: 12 },
  label: { fontFamily: 'Roboto-Bold', fontSize: 14, textTransform: 'uppercase' },
  buttons: { flexDirection: 'row', gap: 15 },
  // Little padding, so that two buttons stand side by side on a small phone.
  button: { paddingHorizontal: 6 },
});
