/*
 * Registers a tracker whose IMEI is scanned or typed, and passes the user on according to the
 * answer. A scan is checked first and fills the form; a typed IMEI goes to the backend with the
 * form itself. Submitting sends the form through register, and onAnswer then either finishes with
 * arrive, opens the DataPlan screen, or explains why it did not work. Scanning, sending and a flow
 * open elsewhere share one busy flag, which locks the fields and makes scan ignore new codes.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { BigButton } from '../../components/form/BigButton';
import { FormField } from '../../components/form/FormField';
import { FormScroll } from '../../components/form/FormScroll';
import { restForm } from '../../components/form/keptForm';
import { isFilled } from '../../components/form/rules';
import { useForm } from '../../components/form/useForm';
import { ScreenFrame } from '../../components/ScreenFrame';
import { DevicePicture } from '../../devices/components/DevicePicture';
import { useTranslation } from '../../resources/i18n';
import { useBusy, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { defaultName, sanitizeImei } from '../checkAndPassImeiCode';
import { DeviceAlreadyRegistered } from '../components/DeviceAlreadyRegistered';
import { useIsFlowOpen } from '../orders/flow';
import { begunOrder } from '../orders/savedOrders';
import { checkScanned } from '../recentCheck';
import { explain, fittingIcon, type NewDevice, type Registration, register } from '../register';
import { DeviceCodeScanner } from '../scanner/DeviceCodeScanner';
import { imeis } from '../settings';
import { tellArrival, useArrival, useLateArrival } from '../useArrival';

/**
 * The model has no field of its own: it stays empty until a scan, a begun order or the answer to
 * the form supplies it.
 */
const start: NewDevice = { name: '', uniqueId: '', model: '', icon: null };

/** Adds a tracker by the IMEI on its box. */
const RegisterDevice = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const arrive = useArrival();
  const isElsewhereBusy = useIsFlowOpen();
  // Tells register whether the IMEI came from the scanner. A scan sets it, and typing in the IMEI
  // field clears it again.
  const [isScanned, setScanned] = useState(false);
  const [isChecking, whileChecking] = useBusy();
  const [scannedAndConfirmed, setConfirmed] = useState(false);
  const [isTaken, setTaken] = useState(false);

  const form = useForm<NewDevice, Registration>({
    start,
    rules: {
      name: [[isFilled, 'addDevice.error.nameRequired']],
      uniqueId: [[isFilled, 'addDevice.error.imeiRequired']],
    },
    keptAs: ['RegisterDevice'],
    send: device => dispatch(register(device, isScanned)),
    // Who leaves before he can choose a plan is led back.
    isDone: ({ is }) => is === 'created',
    onMissed: ({ form: device, photo }) => tellArrival(device, photo),
    // Both flags are set anew from each answer, so an earlier "taken" notice does not outlive a
    // later attempt. With 'planWanted', for example, isTaken becomes false and scannedAndConfirmed
    // true, and the steps after the early return run.
    onAnswer: ({ is, form: device, photo }) => {
      setTaken(is === 'taken');
      setConfirmed(is === 'planWanted');
      if (is === 'created') arrive(device, photo);
      if (is === 'unanswered') explain({ is });
      if (is !== 'planWanted') return;
      form.change({ model: device.model, icon: device.icon });
      // From here on only what is paid is offered again.
      dispatch(restForm(['RegisterDevice']));
      // The iap parameter tells the next screen how the plan is sold: true when the IMEI is listed
      // in imeis, whose plans the phone's store sells, and false for payment by card.
      navigate('DataPlan', { device, photo, iap: imeis.includes(device.uniqueId) });
    },
  });
  const isBusy = form.isBusy || isChecking || isElsewhereBusy;
  useLateArrival(form.values.uniqueId);

  // A name that the user has already typed wins over the suggested one. With "Van" in the field
  // the name stays "Van"; with an empty field it becomes the given name, or else
  // defaultName(model, uniqueId).
  const fill = (uniqueId: string, model: string, name = defaultName(model, uniqueId)) => {
    setConfirmed(true);
    const icon = fittingIcon(form.values, model);
    form.change({ uniqueId, model, name: form.values.name || name, icon });
  };

  const scan = async (imei: string) => {
    if (isBusy || !imei) return;
    setScanned(true);
    // An order already begun for this IMEI takes the place of the check: its device fills the form
    // and checkScanned is not called. Unless paidBy is 'included', the user goes straight on to
    // DataPlan, with iap true when paidBy is 'store'.
    const begun = dispatch(begunOrder(imei));
    if (begun) {
      const { form: device, photo, paidBy } = begun;
      fill(imei, device.model, device.name);
      if (paidBy !== 'included') navigate('DataPlan', { device, photo, iap: paidBy === 'store' });
      return;
    }
    const answer = await whileChecking(dispatch(checkScanned(imei)));
    // The check takes time, so the user may have left the screen meanwhile; then neither the form
    // nor the flags are touched.
    if (!answer || !isMounted()) return;
    if (answer.is === 'fine') return fill(imei, answer.model);
    // Without a signal it need not be scanned again.
    if (answer.is === 'unanswered') form.change({ uniqueId: imei });
    // Reached by every answer other than 'fine'. The scan counts as not confirmed, and the notice
    // about a registered device opens if explain returns 'taken'.
    setConfirmed(false);
    setTaken(explain(answer) === 'taken');
  };

  const submit = () => {
    // The photo is left out of what is logged; the other values go into the payload as JSON.
    // Logging comes before form.submit(), so it does not depend on how the sending ends.
    const { photo: _, ...values } = form.values;
    const payload = JSON.stringify({ values });
    dispatch(logAction({ activityId: activity.deviceFormSubmitted, payload }));
    form.submit();
  };

  return (
    <ScreenFrame bgFill title={t('addDevice.title')}>
      <FormScroll>
        <DeviceCodeScanner scanCodeSuccess={scan} {...{ scannedAndConfirmed }} />
        <DevicePicture form={{ ...form, isBusy }} model={form.values.model} />
        <FormField
          {...form.field('name')}
          readOnly={isBusy}
          placeholder={t('addDevice.input.name')}
          autoCapitalize="sentences"
        />
        <FormField
          {...form.field('uniqueId')}
          readOnly={isBusy}
          placeholder={t('addDevice.input.imei')}
          keyboardType="numeric"
          onChangeText={text => {
            // An IMEI changed by hand no longer counts as scanned, even if a scan had filled the
            // field before.
            setScanned(false);
            form.change({ uniqueId: sanitizeImei(text) });
          }}
        />
        <BigButton loading={isBusy} onPress={submit}>
          {t('button.addDevice')}
        </BigButton>
      </FormScroll>
      <DeviceAlreadyRegistered isVisible={isTaken} onClosePress={() => setTaken(false)} />
    </ScreenFrame>
  );
};

export default RegisterDevice;
