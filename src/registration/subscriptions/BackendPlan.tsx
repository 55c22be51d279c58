/*
 * Turns one plan record of the backend into a SubscriptionCard with its actions. Opening the card
 * and starting a cancellation are left to the parent through callbacks. Deleting is done here
 * after a question, and the parent hears of it through onDeleted once it has succeeded.
 */
import { ask } from '../../components/ConfirmationModalNew';
import { followLink } from '../../components/followLink';
import { showFailure } from '../../components/toast';
import { useTranslation } from '../../resources/i18n';
import { deleteSubscription } from '../planBackend';
import type { SubscriptionRecord } from '../records';
import { imeis } from '../settings';
import { SubscriptionCard } from './SubscriptionCard';

type Props = {
  plan: SubscriptionRecord;
  isOpen: boolean;
  onToggle: () => void;
  onCancel: () => void;
  onDeleted: () => void;
};

/**
 * The record counts in seconds, the card in milliseconds: 1700000000 becomes 1700000000000. A
 * missing time stays undefined, which the card shows as an empty date.
 */
const inMilliseconds = (seconds?: number) => seconds && seconds * 1000;

/** A plan that the subscription backend holds. What a store has sold is cancelled there. */
export const BackendPlan = ({ plan, isOpen, onToggle, onCancel, onDeleted }: Props) => {
  const { t } = useTranslation();
  const { model, image, imei, activation_date, expiry_date, invoice_pdf, type } = plan;
  const isOfStore = imeis.includes(imei);

  const remove = async () => {
    const isSure = await ask({
      label: t('dataPlan.deleteSubscription'),
      confirmText: t('yes'),
      cancelText: t('no'),
    });
    if (!isSure) return;
    // The parent drops the plan only after the backend has confirmed; otherwise the row stays and
    // a message appears.
    if (await deleteSubscription(imei)) onDeleted();
    else showFailure('errors.common.message');
  };
  const showReceipt = (value: string) =>
    followLink({ type: 'url', value, missing: 'dataPlan.cantOpenReceipt' });

  // Without an invoice the list is empty, so the card offers just the cancellation.
  const receipt = invoice_pdf
    ? [{ label: t('dataPlan.showReceipt'), onPress: () => showReceipt(invoice_pdf) }]
    : [];
  const cancel = { label: t('dataPlan.cancelSubscription'), onPress: onCancel, isEnd: true };
  return (
    <SubscriptionCard
      model={model}
      image={image}
      id={`${t('dataPlan.IMEI')}: ${imei}`}
      since={inMilliseconds(activation_date)}
      until={inMilliseconds(expiry_date)}
      hasArrow={!isOfStore}
      isOpen={isOpen}
      onPress={isOfStore || type === 'iap' ? undefined : onToggle}
      onLongPress={remove}
      actions={[...receipt, cancel]}
    />
  );
};
