import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { type MainParams, useParams } from '../../resources/navigation';
import { guideKeyOf } from '../player/guideSteps';

/** The text on what the user can do after this guide; not every guide has one. */
const useProText = ({ guideType }: NonNullable<MainParams['Guide']>) => {
  const proTexts: Record<string, string> = useTranslation().texts('guides.pro');
  return guideType && proTexts[guideKeyOf(guideType) ?? ''];
};

/** Greets whoever comes back from a guide that he has gone through. */
export const FinishedGuide = () => {
  const { t } = useTranslation();
  const params = useParams<'Guide'>();
  const proText = useProText(params);
  if (!params.isGuideFinish) return null;
  return (
    <View style={styles.box}>
      <View style={styles.ring}>
        <MaterialCommunityIcons name="check" size={40} color={colors.green3} />
      </View>
      {proText && <Text style={styles.text}>{proText}</Text>}
      <Text style={styles.text}>{t('guides.learnNext')}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: 10,
    padding: 16,
    marginBottom: 8,
    borderRadius: 14,
    backgroundColor: '#e4f3df',
  },
  ring: { borderWidth: 4, borderRadius: 40, padding: 8, borderColor: colors.green3 },
  text: { fontFamily: 'Roboto-Bold', fontSize: 17, textAlign: 'center', color: colors.brown },
});
