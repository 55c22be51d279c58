import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { BigButton } from '../../components/form/BigButton';
import { ScreenFrame } from '../../components/ScreenFrame';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { pictures } from '../../resources/images/pictures';
import { useParams } from '../../resources/navigation';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { DeviceAlreadyRegistered } from '../components/DeviceAlreadyRegistered';
import { PictureCard } from '../components/PictureCard';
import { SupportAddress } from '../components/SupportAddress';
import { Subscriptions } from '../dataPlan/Subscriptions';
import { useTrackerPlans } from '../dataPlan/useTrackerPlans';
import { finishOrder } from '../orders/finishOrder';
import { leaveFlow, useFlow } from '../orders/flow';
import { keepPhoto, orderOf } from '../orders/keeping';
import { tell } from '../orders/trouble';
import type { OfferedPlan, Order } from '../records';
import { useArrival } from '../useArrival';

/** A new tracker gets its data plan, and with it its owner. */
const DataPlan = () => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const arrive = useArrival();
  const { device, photo, iap } = useParams<'DataPlan'>();
  const imei = device.uniqueId;
  const userId = useAppSelector(({ userReducer }) => Number(userReducer.data.id));
  const begun = useAppSelector(state => orderOf(state, imei));
  const isPaying = useAppSelector(({ subscriptionReducer }) => subscriptionReducer.pendingPayment);
  const isBusy = Boolean(useFlow());
  const offer = useTrackerPlans(imei);
  const [picked, setPicked] = useState<OfferedPlan>();
  const [isTaken, setTaken] = useState(false);

  const plans = offer?.plans ?? [];
  const isVehicle = Boolean(offer?.tracker.isVehicle);
  const preselected = isVehicle ? plans.find(({ period }) => period === 'y') : plans[0];
  const plan = begun?.plan ?? picked ?? preselected;

  const next = async () => {
    if (!offer || !plan) return;
    const payload = JSON.stringify({ activeSubscription: plan, inApp: iap });
    dispatch(logAction({ activityId: activity.dataPlanPay, payload }));
    const order: Order = begun ?? {
      userId,
      form: device,
      photo: await keepPhoto(photo),
      tracker: offer.tracker,
      plan,
      road: 'card',
      stage: 'unpaid',
    };
    const creation = await dispatch(finishOrder(order));
    if (creation === 'refused') setTaken(true);
    else if (creation) arrive(device, creation.photo);
  };

  const leave = () => {
    if (isPaying) return tell(t('iap.warning'), t('iap.iapInProgress'));
    leaveFlow();
    goBack();
  };

  return (
    <ScreenFrame bgFill title={t('dataPlan.title')} onBack={leave}>
      {offer && (
        <>
          <ScrollView contentContainerStyle={styles.content}>
            <PictureCard
              source={offer.tracker.image ? { uri: offer.tracker.image } : pictures.NoPhotos}
              title={offer.tracker.model}
              lines={[
                `${t('dataPlan.imei')}: ${imei}`,
                `${t('dataPlan.sim')}: ${offer.tracker.phone}`,
              ]}
            />
            <Subscriptions
              data={plans}
              isVehicle={isVehicle}
              type={iap ? 'iap' : 'stripe'}
              activeSubscription={plan}
              isLocked={isBusy || Boolean(begun)}
              onChange={setPicked}
              model={offer.tracker.model}
            />
          </ScrollView>
          {plans.length > 0 && (
            <View style={styles.foot}>
              {begun && !isBusy && <SupportAddress />}
              <BigButton loading={isBusy} disabled={!plan} onPress={next}>
                {t('button.next')}
              </BigButton>
            </View>
          )}
        </>
      )}
      {(!offer || isPaying) && (
        <ActivityIndicator size="large" color={colors.yelow} style={styles.loader} />
      )}
      <DeviceAlreadyRegistered isVisible={isTaken} onClosePress={() => setTaken(false)} />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  loader: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  content: { padding: 24, gap: 24, width: '100%', maxWidth: 560, alignSelf: 'center' },
  foot: {
    paddingHorizontal: 24,
    paddingVertical: 12,
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
  },
});

export default DataPlan;
