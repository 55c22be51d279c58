/*
 * Opens a dialog saying that watches are coming and leaves the screen at once, while the dialog
 * offers a subscription to the newsletter. If the user accepts, one request is sent and a toast
 * tells how it went, all of it after the screen has closed. The check list for linking a watch is
 * still built from the state of `useCiq` and rendered, but the effect that runs on opening takes
 * the user back before it can be used.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isObject } from '../../api/backendCall';
import { plainClient } from '../../api/client';
import { BASE_URL } from '../../api/config';
import { ask } from '../../components/ConfirmationModalNew';
import { ScreenFrame } from '../../components/ScreenFrame';
import { Text } from '../../components/Text';
import { showFailure, showSuccess } from '../../components/toast';
import { colors } from '../../resources/colors';
import { i18n, useTranslation } from '../../resources/i18n';
import { CheckList } from '../watch/CheckList';
import { DropDown } from '../watch/DropDown';
import { useCiq } from '../watch/useCiq';

const LASTS = 3500;

/**
 * Reports the outcome itself, so the caller needs no result. A request that fails is turned into
 * `undefined` and ends in the error toast like a refusal.
 */
const subscribe = async () => {
  const wish = { setting: 'newsletter', value: 1 };
  const answer = await plainClient
    .put(`${BASE_URL}users/update-setting`, wish)
    .catch(() => undefined);
  // The HTTP status alone isn't enough: the body has a `status` of its own. A reply that arrives
  // with HTTP 200 but `status: 500` in its body counts as a failure.
  const isDone = isObject(answer?.data) && answer.data.status === 200;
  if (isDone) showSuccess('newsletter.success', { lasts: LASTS });
  else showFailure('newsletter.error', { lasts: LASTS });
};

/** Says that watches are coming. The dialog stays when the screen below closes. */
const announce = async () => {
  // Waits until the user has chosen, by which time the screen is gone. That is why the texts come
  // from `i18n` directly and nothing here touches the component's state.
  const isWanted = await ask({
    label: i18n.t('help.comingSoon'),
    messages: [
      { message: i18n.t('garmin.comingSoonMessage') },
      { message: `\n${i18n.t('newsletter.message')}` },
    ],
    confirmText: i18n.t('button.subscribe'),
    cancelText: i18n.t('button.close'),
  });
  // Not awaited, as nothing follows it and `subscribe` handles a failed request on its own.
  if (isWanted) subscribe();
};

/**
 * Handed to `CheckList` as its `successComponent`; the list decides when it appears.
 */
const AllSet = () => {
  const { t } = useTranslation();
  return (
    <View style={styles.card}>
      <MaterialCommunityIcons name="radio-handheld" size={48} color={colors.yelow} />
      <Text style={styles.title}>{t('garmin.success.title')}</Text>
      <Text style={styles.text}>{t('garmin.success.message')}</Text>
    </View>
  );
};

/** How to link a watch. Until that is offered, the screen only says so and closes. */
const CIQScreen = () => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  // Runs on each render, even though the screen is about to close, because hooks can't be skipped;
  // the steps below read their progress from it.
  const link = useCiq();
  const { watches, currentDevice } = link;

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, as the screen opens
  useEffect(() => {
    // `announce` runs up to its first `await` before it returns, so the dialog is asked for before
    // `goBack` starts to close the screen. The empty dependency list matters: a second run would
    // ask again and go back one screen too far.
    announce();
    goBack();
  }, []);

  // The first text is the instruction, the second a warning. The last step joins them with a blank
  // line and puts the capitalised word for "important" before the warning.
  const pairing = [t('garmin.companionApp.pair.message'), t('garmin.companionApp.pair.extra')];
  // Each `complete` is derived from the link's current state and not remembered, so a step can
  // become open again. The second step changes its title as well: it asks for a device until
  // `currentDevice` is set, then speaks of pairing.
  const steps = [
    { title: t('garmin.gcm.install'), complete: link.isGCMAppInstalled },
    {
      title: t(currentDevice ? 'garmin.gcm.pair' : 'garmin.selectDevice'),
      complete: Boolean(currentDevice),
      hintComponent: (
        <DropDown
          data={watches}
          placeholder={t('garmin.selectDevice')}
          nameExtractor={watch => watch.friendlyName}
          onSelect={link.callSetDevice}
        />
      ),
    },
    { title: t('garmin.companionApp.install.title'), complete: link.isCIQAppInstalled },
    {
      title: t('garmin.companionApp.pair.title'),
      complete: link.isReceving,
      hintComponent: (
        <Text style={styles.text}>
          {`${pairing[0]}\n\n${i18n.toCapitals(t('important'))}: ${pairing[1]}`}
        </Text>
      ),
    },
  ];
  return (
    <ScreenFrame title={t('garmin.title')}>
      <ScrollView contentContainerStyle={styles.content}>
        <CheckList data={steps} spaceBetweenItems={35} successComponent={<AllSet />} />
      </ScrollView>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  content: { padding: 24 },
  card: {
    marginTop: 35,
    alignItems: 'center',
    gap: 10,
    padding: 20,
    borderRadius: 14,
    backgroundColor: colors.white,
  },
  title: { fontFamily: 'Roboto-Bold', fontSize: 18, color: colors.brown },
  text: { fontSize: 16, lineHeight: 22, color: colors.black },
});

export default CIQScreen;
