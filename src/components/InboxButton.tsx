/*
 * Draws a round envelope button with a red badge that counts waiting requests. It hands `load` and
 * its interval to `useFresh` and shows whatever `count` the caller passes in, so a new number
 * arrives through the props.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, View } from 'react-native';
import { colors } from '../resources/colors';
import { RoundButton } from './RoundButton';
import { Text } from './Text';
import { useFresh } from './useFresh';

type Props = {
  label: string;
  /** How many requests wait for an answer. */
  count: number;
  /** Reads the requests again while the button is in sight. */
  load: () => unknown;
  /** Milliseconds between two calls of `load`. */
  every: number;
  onPress: () => void;
};

export const InboxButton = ({ label, count, load, every, onPress }: Props) => {
  useFresh(load, every);
  // The number is part of the spoken label, as the badge is hidden from screen readers. A count of
  // 3 gives the label followed by "3"; for 0 the `trim` removes the space that `join` leaves.
  return (
    <View>
      <RoundButton label={[label, count || ''].join(' ').trim()} size={45} onPress={onPress}>
        <MaterialCommunityIcons name="email-outline" size={24} color={colors.white} />
      </RoundButton>
      {count > 0 && (
        <View aria-hidden style={styles.badge}>
          <Text style={styles.count}>{count}</Text>
        </View>
      )}
    </View>
  );
};

/**
 * The badge is a circle for one digit and widens for more. It ignores touches, so that a press on
 * it reaches the button below.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -5,
    right: 0,
    minWidth: 20,
    height: 20,
    paddingHorizontal: 4,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.red,
    pointerEvents: 'none',
  },
  count: { fontFamily: 'Roboto-Bold', fontSize: 12, color: colors.white },
});
