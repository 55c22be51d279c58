/*
 * Shows a strip of users that scrolls sideways, each with a picture, a green dot and a name. The
 * request and the display meet only in the store: the request is dispatched through `useFresh`,
 * and the strip draws whatever list the store holds. What a press does is up to the parent, which
 * receives the whole user record.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { getImageSource } from '../../components/avatars';
import { isRemote } from '../../components/Participant';
import { Text } from '../../components/Text';
import { useFresh } from '../../components/useFresh';
import { colors } from '../../resources/colors';
import { Picture } from '../../resources/images/Picture';
import { INTERVALS } from '../../resources/intervals';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getOnlineUsers } from '../actions';
import type { ChatUserRecord } from '../records';

type Props = { onUserPress: (user: ChatUserRecord) => void };

/** The users who have the app open now. */
export const ConnectedUsers = ({ onUserPress }: Props) => {
  const dispatch = useAppDispatch();
  const users = useAppSelector(({ chatReducer }) => chatReducer.onlineUsers);
  // The result of the dispatch isn't used here, since the users arrive through the selector above.
  useFresh(() => dispatch(getOnlineUsers()), INTERVALS.medium);
  // Has to stay below the hooks, which React needs in the same order at each render. The component
  // stays mounted with an empty list, so the strip appears as soon as the store has users.
  if (users.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={{ flexGrow: 0 }}
      contentContainerStyle={styles.strip}
    >
      {users.map(user => {
        // Needed twice: as the picture and to decide whether it is cut to a circle.
        const source = getImageSource(user);
        return (
          <Pressable
            key={user.id}
            accessibilityRole="button"
            accessibilityLabel={user.name}
            style={styles.user}
            onPress={() => onUserPress(user)}
          >
            <View>
              <Picture source={source} style={[styles.face, isRemote(source) && styles.round]} />
              <View style={styles.dot} />
            </View>
            <Text numberOfLines={2} style={styles.name}>
              {user.name}
            </Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
};

/**
 * The dot's border lies inside its 13 points, so 9 of green remain within the white ring.
 */
const styles = StyleSheet.create({
  strip: { gap: 8, paddingHorizontal: 16, paddingVertical: 6 },
  user: { width: 60, alignItems: 'center', gap: 4 },
  face: { width: 50, height: 50 },
  round: { borderRadius: 25 },
  dot: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 13,
    height: 13,
    borderRadius: 7,
    borderWidth: 2,
    borderColor: colors.white,
    backgroundColor: colors.green3,
  },
  name: { fontSize: 12, textAlign: 'center', color: colors.brown },
});
