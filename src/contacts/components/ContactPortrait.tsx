import { StyleSheet, View } from 'react-native';
import { getImageSource } from '../../components/avatars';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import type { ContactRecord } from '../records';

const SIZE = 108;

/**
 * The large picture of a contact. A guest has none, so his initial or a general picture stands for
 * him.
 */
export const ContactPortrait = ({ contact }: { contact: ContactRecord }) => {
  const { name, guest, photo } = contact;
  if (guest && !name.startsWith('+')) {
    const [first = ''] = name;
    return (
      <View style={[styles.face, styles.letter]}>
        <Text style={{ fontSize: 44, color: colors.white }}>{first.toUpperCase()}</Text>
      </View>
    );
  }
  return (
    <Picture
      source={guest ? pictures.NoUser : getImageSource(contact)}
      style={[styles.face, !photo && { borderRadius: 0 }]}
    />
  );
};

const styles = StyleSheet.create({
  face: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, alignSelf: 'center' },
  letter: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.yelow },
});
