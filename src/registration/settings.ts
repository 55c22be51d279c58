import { buildSetting } from '../platform/buildSetting';
import { platformName } from '../platform/platformName';

const listIn = (text: string) => text.split(/[\s,]+/).filter(Boolean);

export const SUPPORT_EMAIL = buildSetting('SUPPORT_EMAIL');
export const FINANCE_EMAIL = buildSetting('FINANCE_EMAIL');

/** The trackers whose data plan the phone's store sells; all others are paid by card. */
export const imeis = listIn(buildSetting('STORE_PLAN_IMEIS'));

/** The accounts that are also offered the hidden plans. */
export const hiddenPlanAccounts = listIn(buildSetting('HIDDEN_PLAN_ACCOUNTS')).map(Number);

const isIphone = platformName() === 'ios';
const products = listIn(buildSetting('STORE_PLAN_PRODUCTS'));

/** What the phone's store sells. An iPhone's account holds each product once, so there are several. */
export const storeProductIds = isIphone ? products : products.slice(0, 1);

/** An IMEI and a picture for the phone's store purchases, which name no tracker. */
export const PLACEHOLDER_IMEI = buildSetting('PLACEHOLDER_IMEI');
export const PLAN_PHOTO = buildSetting('PLAN_PHOTO');

export const storeName = isIphone ? 'App Store' : 'Google Play';

/** Where the store lists what its account pays for. */
export const storePage = buildSetting(
  isIphone ? 'APPLE_SUBSCRIPTIONS_URL' : 'GOOGLE_SUBSCRIPTIONS_URL',
);
