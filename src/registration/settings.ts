import { buildSetting } from '../platform/buildSetting';

const listIn = (text: string) => text.split(/[\s,]+/).filter(Boolean);

export const SUPPORT_EMAIL = buildSetting('SUPPORT_EMAIL');
export const FINANCE_EMAIL = buildSetting('FINANCE_EMAIL');

/** The trackers whose data plan the phone's store sells; all others are paid by card. */
export const imeis = listIn(buildSetting('STORE_PLAN_IMEIS'));

/** The accounts that are also offered the hidden plans. */
export const hiddenPlanAccounts = listIn(buildSetting('HIDDEN_PLAN_ACCOUNTS')).map(Number);
