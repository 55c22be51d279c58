/*
 * Lets a leader fill in a new hunt or change an existing one, with the people invited to it listed
 * below the fields. `HuntCreate` settles which hunt is shown and mounts `HuntPlan` only when its
 * record is there or none is needed. `HuntPlan` gets its form, saving and results from
 * `useHuntForm` and its lists from `usePeople`, which reads that same form. Cancelling has its own
 * busy flag, which blocks the save button too, so the two can't be started together from here.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { ask } from '../../components/ConfirmationModalNew';
import { column } from '../../components/column';
import { EmptyList } from '../../components/EmptyList';
import { AddPeopleButton } from '../../components/form/AddPeopleButton';
import { BigButton } from '../../components/form/BigButton';
import { forgetForm } from '../../components/form/keptForm';
import { InvitationResult } from '../../components/InvitationResult';
import { SectionedList } from '../../components/List';
import { PersonRow } from '../../components/PersonRow';
import { RoundButton } from '../../components/RoundButton';
import { ScreenFrame } from '../../components/ScreenFrame';
import { SectionTitle } from '../../components/SectionTitle';
import { hideToast, showFailure } from '../../components/toast';
import { useIsRoomy } from '../../components/useIsRoomy';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useParams } from '../../resources/navigation';
import { useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { cancelHunt, quitForSure } from '../actions';
import { HuntFields } from '../planning/HuntFields';
import { type ShownHunt, useHuntForm } from '../planning/useHuntForm';
import { usePeople } from '../planning/usePeople';
import type { HuntRecord } from '../records';
import { useListedHunt } from '../shownHunt';

/** Calls a planned hunt off. Asks first; `onCancelled` closes the screen. */
const useCancelling = (onCancelled: () => void) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [isCancelling, setCancelling] = useState(false);
  const cancel = async ({ id }: HuntRecord) => {
    const isSure = await ask({
      label: t('hunt.cancelHunt'),
      confirmText: t('button.cancelHunt'),
      cancelText: t('button.dismiss'),
    });
    if (!isSure) return;
    hideToast();
    // Set only after the user has confirmed, so that dismissing the question leaves the buttons as
    // they were.
    setCancelling(true);
    dispatch(logAction({ activityId: activity.huntCancelled, payload: JSON.stringify({ id }) }));
    // After a success the flag stays set, which keeps the buttons disabled until the screen has
    // closed. After a refusal it is cleared, so that the user can try again.
    if (await dispatch(quitForSure(cancelHunt, id))) return onCancelled();
    setCancelling(false);
    showFailure('errorScreen.somethingWentWrong');
  };
  return { isCancelling, cancel };
};

/**
 * Taken from the parameter of `useHuntForm`, so an option added there is asked for here as well.
 */
type Props = Parameters<typeof useHuntForm>[0] & { onCancelled: () => void };

const HuntPlan = ({ onCancelled, ...options }: Props) => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const isRoomy = useIsRoomy();
  // No `hunt` means that a new one is being planned; the title depends on this.
  const { hunt } = options;
  const planning = useHuntForm(options);
  const { form, grounds, results } = planning;
  const { invitees } = form.values;
  const { people, load, sections } = usePeople(form, hunt);
  const { isCancelling, cancel } = useCancelling(onCancelled);
  // The picker gets the invitees chosen in the form, which may not be saved yet, next to the
  // members and pending people of the hunt itself.
  const selectHunters = () =>
    navigate('ParticipantsScreen', {
      linkScreen: 'HuntCreate',
      invitesParam: invitees,
      teamUsers: { members: people.members, pending: people.pending },
    });

  // Built once and placed in one of two spots: in the bar at the bottom when the screen is roomy,
  // otherwise under the fields, where it scrolls with them.
  const select = (
    <AddPeopleButton buttonStyle="bordered" disabled={form.isBusy} onPress={selectHunters}>
      {t('hunt.selectHunters')}
    </AddPeopleButton>
  );

  // The cancel button needs `ongoing` to be exactly 0. A hunt under way has 1 and a new one has no
  // record, so both give false and nothing is drawn.
  return (
    <ScreenFrame
      bgFill
      title={t(hunt ? 'hunt.manageHunt' : 'hunt.createHunt')}
      onBack={planning.leave}
      renderRight={
        hunt?.ongoing === 0 && (
          <RoundButton
            label={t('button.cancelHunt')}
            size={45}
            disabled={form.isBusy || isCancelling}
            onPress={() => cancel(hunt)}
          >
            <MaterialCommunityIcons name="cancel" size={26} color={colors.white} />
          </RoundButton>
        )
      }
    >
      <SectionedList
        sections={sections}
        load={() => Promise.all([grounds.load(), load()])}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <View style={styles.fields}>
            <HuntFields {...planning} />
            {!isRoomy && select}
          </View>
        }
        renderSectionHeader={({ section }) => (
          <SectionTitle style={styles.title}>{t(section.title)}</SectionTitle>
        )}
        renderItem={({ item: { key, ...person } }) => <PersonRow key={key} {...person} />}
      />
      <View style={styles.buttons}>
        {isRoomy && select}
        <BigButton {...form.button} disabled={isCancelling} onPress={planning.save}>
          {t(invitees.length > 0 ? 'hunt.saveHunt' : 'button.save')}
        </BigButton>
      </View>
      {results && (
        <InvitationResult
          isVisible
          invitationResults={results}
          onClosePress={planning.closeResults}
        />
      )}
    </ScreenFrame>
  );
};

/** Plans a hunt, or changes one that is planned or under way. */
const HuntCreate = () => {
  const { t } = useTranslation();
  const { huntId, selectedDate } = useParams<'HuntCreate'>();
  const dispatch = useAppDispatch();
  // The route gives just the first value. From then on this state decides which hunt is shown, and
  // the form can change it through `show`.
  const [shown, show] = useState<ShownHunt>({ huntId, selectedDate });
  const { hunt, isGone, close } = useListedHunt(shown.huntId);
  // The kept form is filed under the same `shown` value, so it has to be forgotten by that value.
  // The inner check is needed because the callback also runs when `isGone` turns back to false.
  useOnChange(isGone, () => {
    if (isGone) dispatch(forgetForm(['HuntCreate', shown]));
  });
  // Without this, `HuntPlan` would get no record and take the hunt for a new one.
  if (shown.huntId && !hunt)
    return (
      <ScreenFrame bgFill title={t('hunt.manageHunt')}>
        <EmptyList read="getHunts" />
      </ScreenFrame>
    );
  // The key ties the form's state to what is shown: `{ huntId: 7, selectedDate: undefined }`
  // becomes `{"huntId":7}`. When `show` sets another hunt the key changes, and React mounts a
  // fresh plan instead of carrying the old state over.
  return <HuntPlan key={JSON.stringify(shown)} {...{ shown, hunt, show }} onCancelled={close} />;
};

const styles = StyleSheet.create({
  list: { padding: 20, gap: 8 },
  fields: { gap: 14 },
  title: { marginTop: 8 },
  buttons: { ...column, padding: 16, gap: 10 },
});

export default HuntCreate;
