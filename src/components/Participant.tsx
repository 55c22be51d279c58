import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors } from '../resources/colors';
import { Picture } from '../resources/images/Picture';
import { pictures } from '../resources/images/pictures';
import { Text } from './Text';

/** A picture of the app, or one from the backend. */
export type ImageSource = number | { uri: string };

/** True for a photo, which is shown round. The app's own pictures have their shape already. */
export const isRemote = (source?: ImageSource) => typeof source === 'object';

type AvatarProps = { name?: string; imageSource?: ImageSource; isLeader?: boolean };

type Props = AvatarProps & {
  showAvatar?: boolean;
  showName?: boolean;
  isSharing?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  nameStyle?: StyleProp<TextStyle>;
};

const Face = ({ name, imageSource }: AvatarProps) => {
  // A guest of whom only the phone number is known gets a general picture.
  const source = imageSource || (name?.startsWith('+') && pictures.NoUser);
  if (source)
    return <Picture source={source} style={[styles.face, isRemote(source) && styles.round]} />;
  // Takes the first whole character: some, such as emoji, are two units of the text long.
  const [first] = name ?? '';
  return (
    <View style={[styles.face, styles.round, styles.letter]}>
      <Text style={{ fontSize: 18, color: colors.white }}>{first?.toUpperCase()}</Text>
    </View>
  );
};

export const Participant = ({
  name,
  imageSource,
  showAvatar = true,
  showName = false,
  isLeader = false,
  isSharing = false,
  containerStyle,
  nameStyle,
}: Props) => (
  <View style={[styles.row, containerStyle]}>
    {showAvatar && (
      <View style={styles.avatar}>
        <Face name={name} imageSource={imageSource} />
        {isLeader && <Picture source={pictures.CrownHunt} style={styles.crown} />}
      </View>
    )}
    {showName && (
      <Text numberOfLines={2} style={[styles.name, nameStyle]}>
        {name}
      </Text>
    )}
    {isSharing && <MaterialCommunityIcons name="map-marker" size={26} color={colors.green2} />}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 50 },
  avatar: { margin: 5 },
  face: { width: 40, height: 40 },
  round: { borderRadius: 20 },
  letter: { backgroundColor: colors.yelow, alignItems: 'center', justifyContent: 'center' },
  crown: { position: 'absolute', top: -12, left: 10, width: 20, height: 20 },
  // A least width of 0 lets browsers break a long address, as phones do.
  name: { flex: 1, minWidth: 0, marginLeft: 10, fontSize: 18, color: colors.brown },
});
