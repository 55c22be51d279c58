/*
 * Guides a tag through its two steps and decides what becomes of the draft when the sheet closes.
 * The step and the draft live in the store, while sending, its progress and the open list of types
 * are local to the sheet. Saving runs through `useBusy`, whose flag dims the type, locks the
 * details and changes what closing means.
 */
import { type Ref, useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { ask } from '../../components/ConfirmationModalNew';
import { MapSheet } from '../../map/MapSheet';
import { BottomPanelNewTagManager, type PanelHandle } from '../../map/managers';
import { closeOnMapExcept } from '../../map/surfaces';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useBusy } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { getTypeOfTags } from '../actions';
import type { NewTagData } from '../records';
import { blankTag } from '../setters';
import { DetailsStep } from './DetailsStep';
import { endNewTag, isChanged, putAway, reopenUnsent } from './draft';
import { PlaceStep } from './PlaceStep';
import { saveNewTag } from './saveTag';
import { TypeChoice } from './TypeChoice';

/**
 * What the draft is compared with to find changes. For a new tag that is an empty one at the same
 * place, so that what was typed on an earlier visit counts as a change.
 */
const startOf = (tag: NewTagData): NewTagData =>
  tag.id
    ? tag
    : {
        ...blankTag,
        type: tag.type && blankTag.type,
        latitude: tag.latitude,
        longitude: tag.longitude,
      };

/**
 * Gives the handler for closing the sheet. It has three outcomes: a draft being sent is put away,
 * one that is given up is ended, and otherwise the sheet opens again.
 */
const useLeaving = (isSending: boolean) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  // Taken once, when the sheet is mounted. If it followed the draft, no change would ever be
  // found.
  const [start] = useState(() => startOf(store.getState().tagReducer.newTag ?? {}));
  // Reads the store at the moment of closing, so the latest typing counts. The answer is `true` at
  // once or a promise of the user's choice, hence the `await` below.
  const isGivenUp = () => {
    const { newTag, tagCreationStep } = store.getState().tagReducer;
    // After a press on "Save" the user wants the tag, even if nothing was filled in.
    const isWanted = newTag?.sent || (newTag && isChanged(start, newTag, tagCreationStep));
    if (!isWanted) return true;
    return ask({
      label: t('newTag.discardChanges.title'),
      messages: [{ message: t('newTag.discardChanges.message') }],
      confirmText: t('button.discard'),
      cancelText: t('button.stay'),
    });
  };
  return async () => {
    if (isSending) dispatch(putAway());
    else if (await isGivenUp()) dispatch(endNewTag());
    else {
      dispatch(closeOnMapExcept('newTag'));
      BottomPanelNewTagManager.open();
    }
  };
};

/** The sheet in which a tag is made or changed: first its place, then its details. */
const NewTagBottomSheet = ({ innerRef }: { innerRef?: Ref<PanelHandle> }) => {
  const dispatch = useAppDispatch();
  const step = useAppSelector(state => state.tagReducer.tagCreationStep);
  const [isListOpen, setListOpen] = useState(false);
  const [isSending, whileSending] = useBusy();
  const [progress, setProgress] = useState(0);
  const leave = useLeaving(isSending);

  useEffect(() => {
    dispatch(getTypeOfTags());
    return () => {
      dispatch(reopenUnsent());
    };
  }, [dispatch]);

  // The bar starts from zero again, so that a second try doesn't begin where the first one
  // stopped.
  const save = async () => {
    Keyboard.dismiss();
    setProgress(0);
    await whileSending(dispatch(saveNewTag(setProgress)));
  };

  // The key mounts the choice of type anew at each step. While its list is open the step isn't
  // drawn, so the step's local state starts afresh afterwards. `progress` is a fraction: 0.4 draws
  // a bar of 40%.
  return (
    <MapSheet innerRef={innerRef} stops={[]} onClose={leave}>
      <View style={styles.content}>
        <View style={isSending && styles.waiting}>
          <TypeChoice key={step} onOpen={setListOpen} />
        </View>
        {!isListOpen &&
          (step === 1 ? <PlaceStep /> : <DetailsStep {...{ isSending }} onSave={save} />)}
        {isSending && <View style={[styles.progress, { width: `${progress * 100}%` }]} />}
      </View>
    </MapSheet>
  );
};

const styles = StyleSheet.create({
  content: { gap: 10, paddingHorizontal: 14, paddingTop: 6 },
  waiting: { opacity: 0.6, pointerEvents: 'none' },
  progress: { height: 5, borderRadius: 3, backgroundColor: colors.yelow },
});

export default NewTagBottomSheet;
