import { keptPhotos } from '../../platform/keptPhotos';
import type { PhotoAsset } from '../../platform/photoLibrary.types';
import { i18n } from '../../resources/i18n';
import { navigate } from '../../resources/navigation';
import type { AppDispatch, RootState, Step } from '../../store/types';
import { showToast, toastConfigs } from '../toast';
import { type FormPlace, removeUnsentForm, storeUnsentForm } from './unsentForms';

/**
 * Notes how far the sending has come, for another try. Values that are `saved` are no longer kept:
 * they need no other try, and may have been changed elsewhere by then.
 */
export type Note<Values> = (progress: Partial<Values>, saved?: (keyof Values)[]) => void;

export type Send<Values, Answer> = (values: Values, note: Note<Values>) => Promise<Answer>;

/** One request of a form. The user may have left the form before its answer. */
export type Sending<Values, Answer> = {
  answer: Promise<Answer>;
  /** The values that the user has changed, and what was noted since. */
  changes: Partial<Values>;
};

type Order<Values, Answer> = {
  values: Values;
  changes: Partial<Values>;
  send: Send<Values, Answer>;
  isDone: (answer: Answer) => boolean;
  /** Called for a good answer when the user has left the form. */
  onMissed?: (answer: Answer) => void;
};

const underWay = new Map<string, Sending<object, unknown>>();
const onScreen = new Set<string>();
/** Forms that a crash, or the end of the app's window, takes from their user: he has not left them. */
let taken = new Set<string>();

/** Called before all screens are closed. */
export const keepOpenForms = () => {
  taken = new Set(onScreen);
};

const OFFER_LASTS_MS = 10_000;

/** Shows a toast that leads back to a screen on which something was begun and not finished. */
export const offer = ([screen, params]: FormPlace) =>
  showToast({
    ...toastConfigs.error,
    title: i18n.t('unsentForm.title'),
    textBody: i18n.t('unsentForm.message'),
    visibilityTime: OFFER_LASTS_MS,
    onPress: () => navigate(screen as 'Account', params as undefined),
  });

/**
 * Offers a form that was not saved, as the app was closed or an earlier offer was missed. With a
 * `screen` only a form of that screen is offered. Gives whether there was one.
 */
export const offerUnsentForm =
  (screen?: FormPlace[0]): Step<boolean> =>
  (_dispatch, getState) => {
    const form = getState().formReducer.unsentForms.find(
      ({ key, place, isWaiting }) =>
        !isWaiting && !underWay.has(key) && !onScreen.has(key) && (screen ?? place[0]) === place[0],
    );
    if (form) offer(form.place);
    return Boolean(form);
  };

const isPhoto = (value: unknown): value is PhotoAsset =>
  typeof value === 'object' && value !== null && 'uri' in value;

const photosOf = (changes: object = {}) => Object.values(changes).filter(isPhoto);

const withLastingPhotos = async <Changes extends object>(changes: Changes): Promise<Changes> => {
  const keep = async ([name, value]: [string, unknown]) => [
    name,
    isPhoto(value) ? await keptPhotos.keep(value).catch(() => value) : value,
  ];
  return Object.fromEntries(await Promise.all(Object.entries(changes).map(keep)));
};

const userOf = ({ userReducer }: RootState) => userReducer.data.id;

/**
 * Keeps what a form holds from its sending until a good answer, even if the user leaves the form.
 * If the sending fails after he has left, a toast leads back to the form.
 */
export const keeperOf =
  <Values extends object, Answer>(place: FormPlace) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    const userId = userOf(getState());
    const key = JSON.stringify([userId, ...place]);
    const find = () => getState().formReducer.unsentForms.find(form => form.key === key);

    const store = (changes: Partial<Values>, isWaiting?: boolean) => {
      // Nothing is stored for a user who has signed out meanwhile.
      if (userOf(getState()) !== userId) return;
      const photos = photosOf(changes).map(({ uri }) => uri);
      const replaced = photosOf(find()?.changes).filter(({ uri }) => !photos.includes(uri));
      replaced.forEach(keptPhotos.forget);
      dispatch(storeUnsentForm({ key, place, changes, isWaiting }));
    };
    const forget = () => {
      const form = find();
      if (!form) return;
      photosOf(form.changes).forEach(keptPhotos.forget);
      dispatch(removeUnsentForm(key));
    };
    const offerAgain = () => {
      if (find()) offer(place);
    };

    const send = ({ values, changes, send, isDone, onMissed }: Order<Values, Answer>) => {
      const note: Note<Values> = (part, saved = []) => {
        const noted = Object.entries({ ...sending.changes, ...part });
        const left = noted.filter(([name]) => !saved.includes(name as keyof Values));
        sending.changes = Object.fromEntries(left) as Partial<Values>;
        store(sending.changes);
      };
      const ask = async () => {
        note(await withLastingPhotos(changes));
        return send({ ...values, ...sending.changes }, note);
      };
      const end = (isGood: boolean, tell?: () => void) => {
        underWay.delete(key);
        if (isGood) forget();
        if (!onScreen.has(key)) isGood ? tell?.() : offerAgain();
      };
      const sending: Sending<Values, Answer> = { changes, answer: ask() };
      underWay.set(key, sending);
      sending.answer.then(
        answer => end(isDone(answer), () => onMissed?.(answer)),
        () => end(false),
      );
      return sending;
    };

    return {
      /**
       * The changes of the form when it was left. `sending` is its request, if that is still under
       * way.
       */
      changes: (underWay.get(key)?.changes ?? find()?.changes) as Partial<Values> | undefined,
      sending: underWay.get(key) as Sending<Values, Answer> | undefined,
      send,
      forget,
      /** Keeps the form without offering it, after a good answer that has led to another screen. */
      rest: () => {
        const form = find();
        if (form) dispatch(storeUnsentForm({ ...form, isWaiting: true }));
      },
      /** Keeps the form while the user does something elsewhere that leads back to it. */
      setAside: async (changes: Partial<Values>) => store(await withLastingPhotos(changes), true),
      enter: () => {
        onScreen.add(key);
      },
      /**
       * Called when the user leaves the form. Forgets what it holds, unless its request is under
       * way, its failure was not shown yet, or the user will come back.
       */
      leave: ({ isUntold = false, comesBack = false }) => {
        onScreen.delete(key);
        if (taken.delete(key) || underWay.has(key) || comesBack) return;
        if (isUntold) offerAgain();
        else forget();
      },
    };
  };

/** Forgets a form that can't be opened any more, as what it would change is gone. */
export const forgetForm = (place: FormPlace) => (dispatch: AppDispatch) =>
  dispatch(keeperOf(place)).leave({});

/** Keeps a form that has led its user on to another screen, from which he may come back. */
export const restForm = (place: FormPlace) => (dispatch: AppDispatch) =>
  dispatch(keeperOf(place)).rest();
