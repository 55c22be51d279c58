/*
 * Lays the picked users out in a horizontal strip, each with a picture, a name and a button that
 * hands the user to `onRemove`. The owner holds the list; the strip remembers just its last
 * content width, by which it tells an addition from a removal.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useRef } from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useTranslation } from '../resources/i18n';
import { getImageSource } from './avatars';
import { type ImageSource, Participant } from './Participant';
import { RoundButton } from './RoundButton';
import { Text } from './Text';
import type { UserEntry } from './UserList';

type Props<User> = {
  /**
   * Each `id` must be unique, since it is the key of the drawn entry. A new pick belongs at the
   * end, which is where the strip scrolls.
   */
  data: User[];
  onRemove: (user: User) => void;
  pictureOf?: (user: User) => ImageSource | undefined;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The people who have been picked so far, side by side. */
export const SelectionPreview = <User extends UserEntry>({
  data,
  onRemove,
  pictureOf = getImageSource,
  containerStyle,
}: Props<User>) => {
  const { t } = useTranslation();
  const strip = useRef<ScrollViewInstance>(null);
  // Undefined until the first measurement. A ref is enough, as nothing drawn depends on it.
  const width = useRef<number>(undefined);
  /** Scrolls to the person who was picked last. */
  const follow = (now: number) => {
    // With the default styles one user takes 16 + 76 + 16 = 108 and two take 190, so a second pick
    // scrolls and a removal back to 108 doesn't. The first measurement is compared with itself and
    // so doesn't scroll.
    if (now > (width.current ?? now)) strip.current?.scrollToEnd();
    width.current = now;
  };
  return (
    <ScrollView
      ref={strip}
      onContentSizeChange={follow}
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={{ flexGrow: 0 }}
      contentContainerStyle={styles.strip}
    >
      {data.map(user => (
        <View key={user.id} style={[styles.pick, containerStyle]}>
          <Participant name={user.name} imageSource={pictureOf(user)} />
          <Text numberOfLines={2} style={styles.name}>
            {user.name}
          </Text>
          <View style={styles.remove}>
            <RoundButton
              label={`${t('button.remove')}: ${user.name}`}
              size={20}
              onPress={() => onRemove(user)}
            >
              <MaterialCommunityIcons name="close" size={14} color="#fff" />
            </RoundButton>
          </View>
        </View>
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  strip: { paddingHorizontal: 16, paddingVertical: 5, gap: 6 },
  pick: { width: 76, alignItems: 'center' },
  name: { fontSize: 13, textAlign: 'center' },
  remove: { position: 'absolute', top: 2, right: 10 },
});
