/*
 * Draws the heading and the instruction of one guide step. A description that is a string becomes
 * a single text; a pair becomes a row with a copy of the centre menu's button between its two
 * parts. The form is settled in guideSteps, where the translations are read.
 */
import { StyleSheet, View } from 'react-native';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { images } from '../../resources/images';
import type { StepText } from './guideSteps';

/** The button of the map's centre menu, as it stands in the tab bar. */
const CentreMenu = () => (
  <View style={styles.disc}>
    <images.LogoWhite width={26} height={26} color={colors.white} />
  </View>
);

/** What to do on this screen. */
export const StepCard = ({ label, description }: StepText) => (
  <ShadowWrapper containerStyle={styles.place} viewStyle={styles.card}>
    <Text accessibilityRole="header" style={styles.title}>
      {label}
    </Text>
    {typeof description === 'string' ? (
      <Text style={styles.text}>{description}</Text>
    ) : (
      <View style={styles.row}>
        <Text style={styles.text}>{description[0]}</Text>
        <CentreMenu />
        <Text style={styles.text}>{description[1]}</Text>
      </View>
    )}
  </ShadowWrapper>
);

/**
 * `flexShrink` lets the two texts of a row wrap beside the disc instead of pushing it out of the
 * card. The disc's radius of 20 is half its side of 40, which makes it round.
 */
const styles = StyleSheet.create({
  place: { width: '100%', maxWidth: 480, paddingHorizontal: 20 },
  card: { padding: 14, gap: 6, borderRadius: 14, backgroundColor: colors.white },
  title: { fontFamily: 'Roboto-Bold', fontSize: 20, textAlign: 'center', color: colors.brown },
  text: { flexShrink: 1, fontSize: 14, lineHeight: 19, textAlign: 'center', color: colors.brown },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  disc: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.yelow,
  },
});
