import { i18n } from '../../resources/i18n';
import type { DataPlanRecord, ImeiPlanInfo, NewTracker, OfferedPlan } from '../records';
import { hiddenPlanAccounts } from '../settings';

const hiddenPlans = [112, 120];

/** What the payment sheet falls back to, too. */
const USUAL_CURRENCY = 'SEK';

const symbols: Record<string, string> = { EUR: '€', SEK: 'Kr', GBP: '£' };

const offer = ({ id, period, price_value, currency_code }: DataPlanRecord): OfferedPlan => {
  const currency = currency_code || USUAL_CURRENCY;
  const firstYear = i18n.t('iap.freeYearTitleExtended');
  return {
    id,
    period,
    amount: price_value,
    currency,
    price: `${price_value} ${symbols[currency] ?? currency}${i18n.t(`dataPlan.perPeriodShort_${period}`)}`,
    title: firstYear,
    priceDescription: firstYear,
  };
};

/** What this user can choose from, yearly plans first. */
export const offersFor = ({ subscriptions }: ImeiPlanInfo, userId = 0) =>
  subscriptions
    .filter(({ id }) => !hiddenPlans.includes(id) || hiddenPlanAccounts.includes(userId))
    .sort((one, other) => Number(one.period === 'm') - Number(other.period === 'm'))
    .map(offer);

/** With its "+", which some numbers lack. */
const international = (phone: string) => phone && `+${phone.replace(/^\+/, '')}`;

export const describeTracker = ({
  image,
  model,
  phone,
  subscriptions,
}: ImeiPlanInfo): NewTracker => ({
  image,
  model,
  phone: international(phone.trim()),
  // A dog's plans all begin with a free year.
  isVehicle: subscriptions.some(({ trial }) => trial === 0),
});
