/*
 * Draws the panel's row of actions: dropping a tag, opening the past route and, for a tracker
 * marked as the user's own that isn't a vehicle, starting or ending a release. Presses dispatch to
 * the store. The tag button waits for the answer and closes the panel on success; the release
 * button waits behind an overlay and shows a refusal on failure. Whether a release can be started
 * or ended is read from the store's list of ids, so no state here can drift from it.
 */
import { useBottomSheet } from '@gorhom/bottom-sheet';
import { StyleSheet, View } from 'react-native';
import { activity } from '../../api/activities';
import { Button } from '../../components/Button';
import { useOverlay } from '../../components/OverlayProvider';
import { useTranslation } from '../../resources/i18n';
import { useBusy, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { showRefusal } from '../commands';
import {
  logAction,
  setHistoryPanelStatus,
  setHunterInfoVisible,
  setReanableMapRotation,
  setRotateEnable,
} from '../hub';
import { isVehicle } from '../models';
import { endDogRelease, startDogRelease } from '../releases';
import { dropTag } from './dropTag';
import type { SectionProps } from './Sections';

/**
 * Opens the past route in place of the panel. The map doesn't turn meanwhile; afterwards it turns
 * again, and goes on following whom it followed.
 */
const openHistory = (): Step => (dispatch, getState) => {
  // Only a map that was turning is marked for turning again. Without this check, a map whose
  // rotation was already off would be marked as well.
  if (getState().mapReducer.rotateEnabled) {
    dispatch(setRotateEnable(false));
    dispatch(setReanableMapRotation(true));
  }
  dispatch(setHunterInfoVisible(false));
  dispatch(setHistoryPanelStatus(true));
  dispatch(logAction({ activityId: activity.historyOpened }));
};

const ReleaseButton = ({ id }: { id: number }) => {
  const dispatch = useAppDispatch();
  const { t } = useTranslation();
  const { showOverlay, hideOverlay } = useOverlay();
  const isReleased = useAppSelector(({ devicesReducer }) =>
    devicesReducer.dogsOnRelease.includes(id),
  );
  const press = async () => {
    // The overlay stays up until the answer has come, and goes before any refusal is shown.
    showOverlay('', true);
    const isDone = await dispatch(isReleased ? endDogRelease(id) : startDogRelease(id));
    hideOverlay();
    if (!isDone) showRefusal();
  };
  return (
    <ActionButton
      label={t(isReleased ? 'button.stopRelease' : 'button.startRelease')}
      onPress={press}
    />
  );
};

const TagButton = ({ entry }: SectionProps) => {
  const dispatch = useAppDispatch();
  const { t } = useTranslation();
  const { close } = useBottomSheet();
  // The panel's content is mounted anew for another entry, so this tells whether the button still
  // belongs to the entry that was tagged.
  const isMounted = useMounted();
  const [isSending, whileSending] = useBusy();
  const press = async () => {
    const isSent = await whileSending(dispatch(dropTag(entry)));
    // The panel may show somebody else by now.
    if (isSent && isMounted()) close();
  };
  return <ActionButton label={t('button.dropTag')} isBusy={isSending} onPress={press} />;
};

type ActionProps = { label: string; isBusy?: boolean; onPress: () => void };

/**
 * The buttons above can use this constant because they read it while rendering, when the whole
 * module has been evaluated.
 */
const ActionButton = ({ label, isBusy, onPress }: ActionProps) => (
  <View style={{ flex: 1 }}>
    <Button
      isGestureTouchable
      loading={isBusy}
      style={styles.button}
      textStyle={styles.label}
      onPress={onPress}
    >
      {label}
    </Button>
  </View>
);

/** The buttons for a tag at this place, the past route and the dog's release. */
export const DeviceButtons = ({ entry }: SectionProps) => {
  const dispatch = useAppDispatch();
  const { t } = useTranslation();
  const { id, myDevice } = entry;
  return (
    <View style={styles.row}>
      <TagButton entry={entry} />
      <ActionButton label={t('button.history')} onPress={() => dispatch(openHistory())} />
      {id && myDevice && !isVehicle(entry) && <ReleaseButton id={id} />}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  // A label of two lines makes the button no higher.
  button: { minHeight: 48, paddingVertical: 4, paddingHorizontal: 6 },
  label: { fontSize: 16 },
});
