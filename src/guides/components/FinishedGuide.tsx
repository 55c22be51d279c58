import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, View } from 'react-native';
import { ShadowWrapper } from '../../components/ShadowWrapper';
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

/**
 * Greets whoever comes back from a guide that he has gone through; `isRaised` sets the greeting apart
 * from the list by a white frame with a shadow.
 */
export const FinishedGuide = ({ isRaised = false }) => {
  const { t } = useTranslation();
  const params = useParams<'Guide'>();
  const proText = useProText(params);
  if (!params.isGuideFinish) return null;
  return (
    <ShadowWrapper disabled={!isRaised} viewStyle={[styles.place, isRaised && styles.frame]}>
      <View style={styles.box}>
        <View style={styles.ring}>
          <MaterialCommunityIcons name="check" size={40} color={colors.green3} />
        </View>
        {proText && <Text style={styles.text}>{proText}</Text>}
        <Text style={styles.text}>{t('guides.learnNext')}</Text>
      </View>
    </ShadowWrapper>
  );
};

const styles = StyleSheet.create({
  place: { marginBottom: 8 },
  frame: { padding: 10, borderRadius: 20, backgroundColor: colors.white },
  box: {
    alignItems: 'center',
    gap: 10,
    padding: 16,
    borderRadius: 14,
    backgroundColor: '#e4f3df',
  },
  ring: { borderWidth: 4, borderRadius: 40, padding: 8, borderColor: colors.green3 },
  text: { fontFamily: 'Roboto-Bold', fontSize: 17, textAlign: 'center', color: colors.brown },
});
