/*
 * Lets the user choose a data plan for a tracker and start the payment. `useDataPlan` holds the
 * logic: it delivers the tracker, the plans and the chosen one, `choose` changes the choice, and
 * `next` goes on with it. The screen turns that state into a loader, a list, a notice or a
 * refusal. `leaveFlow` is returned from an effect, so it runs when the screen unmounts and not
 * when it opens.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { column } from '../../components/column';
import { NoAnswer } from '../../components/EmptyList';
import { BigButton } from '../../components/form/BigButton';
import { ScreenFrame } from '../../components/ScreenFrame';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { pictures } from '../../resources/images/pictures';
import { useParams } from '../../resources/navigation';
import { useAppSelector } from '../../store/hooks';
import { DeviceAlreadyRegistered } from '../components/DeviceAlreadyRegistered';
import { PictureCard } from '../components/PictureCard';
import { SupportAddress } from '../components/SupportAddress';
import { Subscriptions } from '../dataPlan/Subscriptions';
import { useDataPlan } from '../dataPlan/useDataPlan';
import { leaveFlow } from '../orders/flow';
import { tell } from '../orders/trouble';

/** A new tracker gets its data plan, and with it its owner. */
const DataPlan = () => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const { device, iap } = useParams<'DataPlan'>();
  const { tracker, plans, plan, choose, isBegun, isBusy, isLocked, next, refusal } = useDataPlan();
  // Kept in the store and not in this screen, since the payment sheet or the phone's store decides
  // when it ends.
  const isPaying = useAppSelector(({ subscriptionReducer }) => subscriptionReducer.pendingPayment);
  // `plans` has more than two states: `undefined` means still loading, another empty value such as
  // null shows `NoAnswer`, and a list is shown as it is. An empty list therefore gets neither the
  // notice nor the button.
  const isLoading = !tracker || plans === undefined;

  // However the user leaves this screen, no payment sheet may open over the next one.
  useEffect(() => leaveFlow, []);

  // While a payment is pending the user is told so and stays, because its outcome isn't known yet.
  // Otherwise going back unmounts the screen, which also triggers `leaveFlow`.
  const leave = () => {
    if (isPaying) return tell(t('iap.warning'), t('iap.iapInProgress'));
    goBack();
  };

  // The loader has two uses: alone while data is on its way, and on top of the plans while a
  // payment is open. The support address appears only for an order that was begun and isn't being
  // worked on at the moment, and the button needs a chosen plan.
  return (
    <ScreenFrame bgFill title={t('dataPlan.title')} onBack={leave}>
      {!isLoading && (
        <ScrollView contentContainerStyle={styles.content}>
          <PictureCard
            source={tracker.image ? { uri: tracker.image } : pictures.NoPhotos}
            title={tracker.model}
            lines={[
              `${t('dataPlan.imei')}: ${device.uniqueId}`,
              `${t('dataPlan.sim')}: ${tracker.phone}`,
            ]}
          />
          {plans ? (
            <Subscriptions
              data={plans}
              isVehicle={tracker.isVehicle}
              type={iap ? 'iap' : 'stripe'}
              activeSubscription={plan}
              isLocked={isLocked}
              onChange={choose}
              model={tracker.model}
            />
          ) : (
            <NoAnswer />
          )}
        </ScrollView>
      )}
      {!isLoading && plans && plans.length > 0 && (
        <View style={styles.foot}>
          {isBegun && !isBusy && <SupportAddress />}
          <BigButton loading={isBusy} disabled={!plan} onPress={next}>
            {t('button.next')}
          </BigButton>
        </View>
      )}
      {(isLoading || isPaying) && (
        <ActivityIndicator size="large" color={colors.yelow} style={styles.loader} />
      )}
      <DeviceAlreadyRegistered {...refusal} />
    </ScreenFrame>
  );
};

/**
 * The loader covers the whole screen but lets touches through, so it blocks nothing by itself; the
 * back button stays usable, and `leave` has to check for a payment.
 */
const styles = StyleSheet.create({
  loader: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  content: { ...column, padding: 24, gap: 24 },
  foot: { ...column, paddingHorizontal: 24, paddingVertical: 12 },
});

export default DataPlan;
