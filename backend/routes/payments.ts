import type { Model } from '../model';
import { openRoute, reply } from '../router';
import { createState } from '../state';

/** A charge, or a card that is stored for later charges. */
type Intent = {
  secret: string;
  status: 'RequiresPaymentMethod' | 'Succeeded' | 'Canceled';
  /** The tracker whose plan is charged; missing for a card that is only stored. */
  imei?: string;
};

/** Charges and stored cards, by the secret with which the phone pays. */
export const intentsOf = createState((_model: Model) => new Map<string, Intent>());

/** The id of a charge or card: the part of its secret that anybody may know. */
export const idIn = (secret: string) => secret.split('_secret')[0];

export const openIntent = (model: Model, kind: 'pi' | 'seti', imei?: string) => {
  const secret = `${kind}_${model.nextId()}_secret_${model.nextId()}`;
  const intent: Intent = { secret, status: 'RequiresPaymentMethod', imei };
  intentsOf(model).set(secret, intent);
  return intent;
};

/** How often a tracker's plan was charged. */
export const chargesFor = (model: Model, imei: string) =>
  [...intentsOf(model).values()].filter(one => one.imei === imei && one.status === 'Succeeded')
    .length;

/** Plays the payment service for a browser, whose payment sheet is a dialog in the page. */
export const payments = [
  openRoute('GET', 'outside/payments/:secret', ({ model, params }) => {
    const intent = intentsOf(model).get(params.secret);
    return intent ? reply({ status: intent.status }) : reply('No such payment', 404);
  }),
  openRoute('POST', 'outside/payments/:secret', ({ model, params }) => {
    const intent = intentsOf(model).get(params.secret);
    if (intent?.status !== 'RequiresPaymentMethod') return reply('Nothing to pay', 402);
    intent.status = 'Succeeded';
    return reply({ status: intent.status });
  }),
];
