/*
 * Draws a notice with a picture on a round disc, up to three texts beside it and a row of answer
 * buttons beneath. Texts that are missing or empty are skipped, and without buttons their row is
 * left out too. Nothing is kept here: the callbacks and the loading state of each button come from
 * the caller.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '../resources/colors';
import { Picture } from '../resources/images/Picture';
import { Button } from './Button';
import { type ImageSource, isRemote } from './Participant';
import { Text } from './Text';

type Props = {
  imageSource?: ImageSource;
  title?: string;
  subTitle?: string;
  bodyText?: string;
  /**
   * Order matters, as the first of several is drawn as the refusal. The labels must differ,
   * because they serve as keys.
   */
  buttons?: { label: string; callback: () => void; isLoading?: boolean }[];
};

/**
 * Shows who wants something and since when, with buttons for the answers. The first of several
 * buttons is a no.
 */
export const NotificationDetails = ({
  imageSource,
  title,
  subTitle,
  bodyText,
  buttons = [],
}: Props) => (
  <View style={{ gap: 10 }}>
    <View style={styles.row}>
      <View style={styles.disc}>
        <Picture
          source={imageSource}
          style={isRemote(imageSource) ? styles.photo : styles.picture}
        />
      </View>
      <View style={styles.texts}>
        {title ? (
          <Text numberOfLines={3} style={styles.title}>
            {title}
          </Text>
        ) : null}
        {subTitle ? (
          <Text numberOfLines={2} style={styles.subTitle}>
            {subTitle}
          </Text>
        ) : null}
        {bodyText ? (
          <Text numberOfLines={2} style={styles.body}>
            {bodyText}
          </Text>
        ) : null}
      </View>
    </View>
    {buttons.length > 0 && (
      <View style={styles.buttons}>
        {buttons.map(({ label, callback, isLoading }, index) => {
          // A single button keeps the normal colours, even though it is the first.
          const isNo = buttons.length > 1 && index === 0;
          // The buttons share 95% of the width: two get 47.5% each, and the remaining 5% becomes
          // the space around them.
          return (
            <Button
              key={label}
              loading={isLoading}
              onPress={callback}
              opacityStyle={{ width: `${95 / buttons.length}%` }}
              style={isNo && { backgroundColor: colors.lightGrey3 }}
              textStyle={isNo && { color: colors.black }}
            >
              {label}
            </Button>
          );
        })}
      </View>
    )}
  </View>
);

/**
 * A remote photo fills the disc at 50 by 50. Another picture is 40 wide with a margin of 5 on each
 * side, which also makes 50, so the disc keeps its size and stays round with a radius of 25.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  disc: { borderRadius: 25, backgroundColor: colors.lightGrey3 },
  photo: { width: 50, height: 50, borderRadius: 25 },
  picture: { width: 40, height: 40, margin: 5 },
  texts: { flex: 1, minHeight: 58, justifyContent: 'space-evenly' },
  title: { fontFamily: 'Roboto-Medium', fontSize: 16, color: colors.brown },
  subTitle: { fontSize: 15, color: colors.brown },
  body: { fontSize: 14, color: colors.brown },
  buttons: { flexDirection: 'row', justifyContent: 'space-around' },
});
