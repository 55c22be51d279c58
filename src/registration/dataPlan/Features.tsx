/*
 * Lists, with a tick before each, what the service offers for a model. The model's name picks one
 * of the fixed lists, and each entry in it is the last part of a translation key. A new feature
 * therefore needs an entry here and a text under `dataPlan.features`.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';

/**
 * The keys must equal the model's name to the letter, and the order here is the order on the
 * screen. `as const` keeps the entries as literal types, from which the translation keys are
 * built.
 */
const byModel = {
  'Korvalun Kallo 4G': [
    'realTime',
    'sensors',
    'antiTheft',
    'speedAlarm',
    'sabotageAlarm',
    'plugPlay',
    'unlimitedRange',
  ],
  'Korvalun Vinto': [
    'realTime',
    'barkDetector',
    'twoWayCommunication',
    'guidanceLight',
    'huntingGrounds',
    'vibrationCommands',
    'history',
  ],
} as const;

/**
 * Serves every model without a list of its own, unknown ones included.
 */
const ofOthers = [
  'realTime',
  'twoWayCommunication',
  'huntingGrounds',
  'vibrationCommands',
  'history',
] as const;

/** What the data service includes for trackers of this model. */
export const Features = ({ model }: { model: string }) => {
  const { t } = useTranslation();
  // The cast only satisfies the compiler, as `model` may be any text. "Korvalun Vinto" finds its
  // seven features; "Vinto" finds nothing, and `??` turns to the five common ones.
  const features = byModel[model as keyof typeof byModel] ?? ofOthers;
  return (
    <View style={styles.part}>
      <Text accessibilityRole="header" style={styles.title}>
        {t('dataPlan.featuresTitle')}
      </Text>
      <View style={styles.box}>
        {features.map((feature, index) => (
          <View key={feature} style={[styles.line, index > 0 && styles.ruled]}>
            <MaterialCommunityIcons name="check" size={22} color={colors.green2} />
            <Text style={styles.text}>{t(`dataPlan.features.${feature}`)}</Text>
          </View>
        ))}
      </View>
      <Text style={styles.coverage}>{t('dataPlan.coverageCountries')}</Text>
    </View>
  );
};

/**
 * `ruled` draws a line above each feature but the first, so seven features have six lines between
 * them.
 */
const styles = StyleSheet.create({
  part: { gap: 12, marginTop: 12 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 18, color: colors.brown },
  box: { borderRadius: 14, paddingHorizontal: 16, backgroundColor: colors.white },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 46 },
  ruled: { borderTopWidth: 1, borderColor: colors.lightGrey3 },
  text: { flex: 1, fontSize: 16, color: colors.black },
  coverage: { fontSize: 14, textAlign: 'center', color: colors.textLight },
});
