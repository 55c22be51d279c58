/*
 * Draws one data plan as a card that can be opened, for plans of the backend and purchases of a
 * store alike. The card does not hold its open state: a press calls onPress, and the parent
 * answers with a new isOpen. While it is open, each action becomes a row of its own below the
 * picture. Times are shown as days in the server's time zone, so the phone's own zone does not
 * shift a date.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { dayjs } from '../../resources/dates';
import { i18n, useTranslation } from '../../resources/i18n';
import { pictures } from '../../resources/images/pictures';
import { ServerTimeZone } from '../../resources/timezones';
import { PictureCard } from '../components/PictureCard';

/** Milliseconds since 1970, or an ISO time. */
const day = (time?: number | string) =>
  time === undefined ? '' : dayjs(time).tz(ServerTimeZone).format('DD.MM.YYYY');

/**
 * The label is also the React key of the row, so the labels within one card must differ. isEnd
 * marks an action that ends the plan and colours its label red.
 */
type Action = { label: string; onPress: () => void; isEnd?: boolean };

type Props = {
  model: string;
  image: string;
  /** Names the tracker, or the purchase. */
  id: string;
  /**
   * If a time is missing, its line stays on the card with nothing after the colon.
   */
  since?: number | string;
  until?: number | string;
  isOpen: boolean;
  /**
   * Affects just the chevron, which is shown unless this is false. Whether the card reacts to a
   * press depends on onPress.
   */
  hasArrow?: boolean;
  /**
   * Leaving this out disables the whole Pressable, and with it the long press.
   */
  onPress?: () => void;
  onLongPress?: () => void;
  /** What can be done once the card is open. */
  actions: Action[];
};

/** Nobody presses so long by chance. */
const LONG_PRESS_MS = 10_000;

export const SubscriptionCard = (props: Props) => {
  const { t } = useTranslation();
  const { model, image, id, since, until, isOpen, hasArrow = true, actions } = props;
  const { onPress, onLongPress } = props;
  // The actions are siblings of the upper Pressable, not children, so pressing one does not also
  // toggle the card.
  return (
    <View style={styles.card}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        disabled={!onPress}
        delayLongPress={LONG_PRESS_MS}
        onPress={onPress}
        onLongPress={onLongPress}
      >
        <PictureCard
          source={image ? { uri: image } : pictures.QuickMenuVinto}
          title={model}
          lines={[
            id,
            i18n.toCapitals(t('dataPlan.proPlan')),
            `${t('dataPlan.activationDate')}: ${day(since)}`,
            `${t('dataPlan.renewalDate')}: ${day(until)}`,
          ]}
        />
        {hasArrow && (
          <MaterialCommunityIcons
            aria-hidden
            name={isOpen ? 'chevron-up' : 'chevron-down'}
            size={26}
            color={colors.grey}
            style={styles.arrow}
          />
        )}
      </Pressable>
      {isOpen &&
        actions.map(({ label, onPress: act, isEnd }) => (
          <Pressable key={label} accessibilityRole="button" style={styles.action} onPress={act}>
            <Text style={[styles.label, isEnd && { color: colors.red }]}>{label}</Text>
          </Pressable>
        ))}
    </View>
  );
};

/**
 * The hidden overflow clips the action rows to the rounded corners of the card.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 14, backgroundColor: colors.white, overflow: 'hidden' },
  arrow: { position: 'absolute', top: 14, right: 14 },
  action: {
    minHeight: 52,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderColor: colors.lightGrey3,
  },
  label: { fontFamily: 'Roboto-Medium', fontSize: 16, color: colors.brown },
});
