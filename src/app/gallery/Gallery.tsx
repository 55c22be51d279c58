import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { Avatars } from './Avatars';
import { Buttons } from './Buttons';
import { Fields } from './Fields';
import { Forms } from './Forms';
import { Frames } from './Frames';
import { Layers } from './Layers';
import { Lists } from './Lists';
import { Palette } from './Palette';
import { People } from './People';
import { Settings } from './Settings';

/** The sections stand side by side where the window has the room. */
const columns = {
  inputs: [<Buttons key="buttons" />, <Fields key="fields" />, <Forms key="forms" />],
  rows: [<Settings key="settings" />, <People key="people" />, <Lists key="lists" />],
  frames: [<Frames key="frames" />, <Layers key="layers" />],
  pictures: [<Avatars key="avatars" />, <Palette key="palette" />],
};

const Gallery = () => (
  <ScrollView style={styles.ground} contentContainerStyle={styles.content}>
    <Text accessibilityRole="header" style={styles.title}>
      Gallery
    </Text>
    <View style={styles.columns}>
      {Object.entries(columns).map(([name, sections]) => (
        <View key={name} style={styles.column}>
          {sections}
        </View>
      ))}
    </View>
  </ScrollView>
);

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors['light-grey2'] },
  content: { padding: 20 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 32, color: colors.brown },
  columns: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 40 },
  column: { width: 350, maxWidth: '100%' },
});

export default Gallery;
