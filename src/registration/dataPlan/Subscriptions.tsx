/*
 * Shows the plans on offer as one choice, followed by the store's terms where they apply and the
 * model's features. Vehicles get tabs within a bar, other trackers a row for each plan. The choice
 * lives with the caller: it comes in as `activeSubscription`, and a press sends the pressed plan
 * out through `onChange`.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { followLink } from '../../components/followLink';
import { LinkText } from '../../components/form/LinkText';
import { Text } from '../../components/Text';
import { buildSetting } from '../../platform/buildSetting';
import { platformName } from '../../platform/platformName';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import type { OfferedPlan } from '../records';
import { Features } from './Features';
import { PlanRow } from './PlanRow';
import { PlanTab } from './PlanTab';

/** The terms that the phones' stores want to be linked before a purchase. */
const StoreTerms = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  // The address is looked up at the press. The link that calls this is drawn on iPhones alone.
  const readLicence = () => followLink({ type: 'url', value: buildSetting('LICENCE_URL') });
  return (
    <View style={{ alignItems: 'center' }}>
      {platformName() === 'ios' && (
        <LinkText color={colors.yelow} onPress={readLicence}>
          {t('iap.privacy.userLicenceAgreement')}
        </LinkText>
      )}
      <LinkText color={colors.yelow} onPress={() => navigate('PrivacyAndTerms')}>
        {t('iap.privacy.privacyPolicyAndTerms')}
      </LinkText>
    </View>
  );
};

/**
 * `type` decides on the texts in the rows and on whether the store's terms are shown; tabs look
 * the same for both ways of paying.
 */
type Props = {
  data: OfferedPlan[];
  isVehicle: boolean;
  type: 'iap' | 'stripe';
  /**
   * Without it no plan is marked.
   */
  activeSubscription?: OfferedPlan;
  /** What is being paid can't be changed. */
  isLocked: boolean;
  /**
   * Gets the whole plan, not its id.
   */
  onChange: (plan: OfferedPlan) => void;
  /** The tracker's model, as people read it. */
  model: string;
};

/** The plans that can be bought for a tracker, and what they include. */
export const Subscriptions = (props: Props) => {
  const { data, isVehicle, type, activeSubscription, isLocked, onChange, model } = props;
  const { t } = useTranslation();
  // Plans are compared by id, since the chosen one may be another object than its twin in `data`,
  // for instance after the offers were fetched again. The React key is left out here because React
  // wants it given outside a spread.
  const propsOf = (plan: OfferedPlan) => ({
    plan,
    isLocked,
    isChosen: plan.id === activeSubscription?.id,
    onPress: () => onChange(plan),
  });
  // No plans give a notice in place of the heading, one plan the heading for a single
  // subscription, and two or more the request to choose. The features follow in each case.
  return (
    <View style={{ gap: 12 }}>
      {data.length === 0 ? (
        <Text style={styles.none}>{t('dataPlan.noCountryOptions')}</Text>
      ) : (
        <Text accessibilityRole="header" style={styles.title}>
          {t(data.length > 1 ? 'dataPlan.choseSubscription' : 'dataPlan.subscription')}
        </Text>
      )}
      {isVehicle ? (
        <View accessibilityRole="radiogroup" style={styles.bar}>
          {data.map(plan => (
            <PlanTab key={plan.id} {...propsOf(plan)} />
          ))}
        </View>
      ) : (
        data.map(plan => <PlanRow key={plan.id} type={type} {...propsOf(plan)} />)
      )}
      {type === 'iap' && <StoreTerms />}
      <Features model={model} />
    </View>
  );
};

/**
 * The bar's height and radius are those of a tab, 50 and 25, so a chosen tab fits its rounded
 * ends.
 */
const styles = StyleSheet.create({
  title: { fontFamily: 'Roboto-Bold', fontSize: 18, color: colors.brown },
  none: { fontSize: 17, lineHeight: 24, textAlign: 'center', color: colors.brown },
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    minHeight: 50,
    borderRadius: 25,
    backgroundColor: '#dddcdc',
  },
});
