import { list } from '../../api/record';
import { i18n } from '../../resources/i18n';
import {
  type DataPlanRecord,
  dataPlanRecord,
  type ImeiPlanInfo,
  type NewTracker,
  type OfferedPlan,
} from '../records';
import { hiddenPlanAccounts } from '../settings';

const hiddenPlans = [112, 120];

/** For a plan whose currency the backend does not name. */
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

const plansIn = ({ subscriptions }: ImeiPlanInfo) => list(dataPlanRecord)(subscriptions) ?? [];

const shownTo = (userId: number, info: ImeiPlanInfo) =>
  plansIn(info).filter(
    ({ id }) => !hiddenPlans.includes(id) || hiddenPlanAccounts.includes(userId),
  );

/** What this user can choose from, yearly plans first. */
export const offersFor = (info: ImeiPlanInfo, userId = 0) =>
  shownTo(userId, info)
    .sort((one, other) => Number(one.period === 'm') - Number(other.period === 'm'))
    .map(offer);

/** Whether two offers are one plan at one price. */
export const isSameOffer = (one: OfferedPlan, other?: OfferedPlan) =>
  one.id === other?.id &&
  one.period === other.period &&
  one.amount === other.amount &&
  one.currency === other.currency;

/** Whether the plan is still sold at the price that the user has seen. */
export const isStillSold = (info: ImeiPlanInfo, plan?: OfferedPlan) =>
  plansIn(info).some(one => isSameOffer(offer(one), plan));

/** Adds the "+" that some phone numbers lack. */
const international = (phone: string) => phone && `+${phone.replace(/^\+/, '')}`;

export const describeTracker = (info: ImeiPlanInfo, userId = 0): NewTracker => ({
  image: info.image,
  model: info.model,
  phone: international(info.phone.trim()),
  // A dog's plans all begin with a free year.
  isVehicle: shownTo(userId, info).some(({ trial }) => trial === 0),
});
