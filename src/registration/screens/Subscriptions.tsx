/*
 * Lists the user's data plans and offers to cancel them. Plans from the backend are the rows of
 * the list, and purchases from the phone's store follow in its footer. The two are cancelled in
 * different ways: a backend plan opens a dialog that leads to a mail to the finance address, while
 * a store purchase opens the store's own page. One openId serves both groups, so opening a card
 * closes the one that was open before.
 */
import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { NoAnswer } from '../../components/EmptyList';
import { followLink } from '../../components/followLink';
import { LinkText } from '../../components/form/LinkText';
import { List } from '../../components/List';
import { ScreenFrame } from '../../components/ScreenFrame';
import { useRedrawMarkers } from '../../map/useRedrawMarkers';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import type { SubscriptionRecord } from '../records';
import { FINANCE_EMAIL, storeName, storePage } from '../settings';
import { BackendPlan } from '../subscriptions/BackendPlan';
import { CancelSubscriptionModal } from '../subscriptions/CancelSubscriptionModal';
import { SubscriptionCard } from '../subscriptions/SubscriptionCard';
import { usePlans } from '../subscriptions/usePlans';

const openStorePage = () => followLink({ type: 'url', value: storePage });

/** Milliseconds until the dialog has closed. Before, it would cover the message that there is no mail app. */
const CLOSES_WITHIN = 555;

/** The data plans that the user pays for. */
const Subscriptions = () => {
  const { t } = useTranslation();
  const { list, purchases, load, forget } = usePlans();
  // Holds the imei of a backend plan or the device_id of a store purchase. The empty text means
  // that no card is open.
  const [openId, setOpenId] = useState('');
  // The plan that the cancel dialog is about. The dialog is visible as long as this is set, so
  // clearing it is what closes the dialog.
  const [cancelled, setCancelled] = useState<SubscriptionRecord>();
  useRedrawMarkers();
  // Returns the press handler for one card. With '1' open, pressing '1' sets '' and closes it,
  // while pressing '2' sets '2' and so swaps the open card.
  const toggle = (id: string) => () => setOpenId(openId === id ? '' : id);

  const informFinance = () => {
    if (!cancelled) return;
    const { model, imei, plan_name } = cancelled;
    // The mail is put together in full before the dialog closes, so the delayed call below does
    // not need the cleared state.
    const mail = {
      value: FINANCE_EMAIL,
      subject: t('dataPlan.cancelSubscription'),
      text: `Model: ${model}\nIMEI: ${imei}\nPlan: ${plan_name}`,
    };
    setCancelled(undefined);
    setOpenId('');
    setTimeout(() => followLink({ type: 'mail', ...mail }), CLOSES_WITHIN);
  };

  // What stands in for the rows depends on the list: null shows that there was no answer, and
  // undefined shows the spinner. An empty array is a real answer without plans, so the list below
  // then shows neither, just its footer.
  const missing =
    list === null ? <NoAnswer /> : <ActivityIndicator size="large" color={colors.yelow} />;

  return (
    <ScreenFrame bgFill title={t('subscriptions.subscriptions')}>
      <List
        data={list ?? []}
        keyExtractor={({ imei }) => imei}
        load={load}
        ListEmptyComponent={list?.length === 0 ? undefined : missing}
        renderItem={({ item: plan }) => (
          <BackendPlan
            plan={plan}
            isOpen={openId === plan.imei}
            onToggle={toggle(plan.imei)}
            onCancel={() => setCancelled(plan)}
            onDeleted={() => forget(plan.imei)}
          />
        )}
        ListFooterComponent={
          <View style={{ gap: 10 }}>
            {purchases.map(({ device_id, identifier, transactionId, ...purchase }) => (
              <SubscriptionCard
                key={device_id}
                model={purchase.model}
                image={purchase.image}
                id={`ID: ${identifier ?? transactionId}`}
                since={purchase.activation_date}
                until={purchase.expiry_date}
                isOpen={openId === device_id}
                onPress={toggle(device_id)}
                actions={[
                  { label: t('dataPlan.cancelSubscription'), onPress: openStorePage, isEnd: true },
                ]}
              />
            ))}
            <View style={{ alignItems: 'center' }}>
              <LinkText onPress={openStorePage}>
                {t('iap.manageSubscriptions', { store: storeName })}
              </LinkText>
            </View>
          </View>
        }
      />
      <CancelSubscriptionModal
        isVisible={Boolean(cancelled)}
        onClose={() => setCancelled(undefined)}
        toMail={informFinance}
      />
    </ScreenFrame>
  );
};

export default Subscriptions;
