import { keptPhotos } from '../../platform/keptPhotos';
import type { PhotoAsset } from '../../platform/photoLibrary.types';
import { i18n } from '../../resources/i18n';
import { navigate } from '../../resources/navigation';
import type { AppDispatch, RootState, Step } from '../../store/types';
import { showToast, toastConfigs } from '../toast';
import { type FormPlace, removeUnsentForm, storeUnsentForm } from './unsentForms';

/**
 * How far the sending has come. It is kept with the values, where another try finds it; what is `saved`
 * needs none, and may have been changed elsewhere by then.
 */
export type Note<Values> = (progress: Partial<Values>, saved?: (keyof Values)[]) => void;

export type Send<Values, Answer> = (values: Values, note: Note<Values>) => Promise<Answer>;

/** One request of a form. It may outlive the form. */
export type Sending<Values, Answer> = {
  answer: Promise<Answer>;
  /** What the user had changed, and what was noted since. */
  changes: Partial<Values>;
};

type Order<Values, Answer> = {
  values: Values;
  changes: Partial<Values>;
  send: Send<Values, Answer>;
  isDone: (answer: Answer) => boolean;
  /** For a good answer that finds nobody at the form. */
  onMissed?: (answer: Answer) => void;
};

const underWay = new Map<string, Sending<object, unknown>>();
const onScreen = new Set<string>();

const OFFER_LASTS_MS = 10_000;

/** Leads back to a screen on which something was begun and not ended. */
export const offer = ([screen, params]: FormPlace) =>
  showToast({
    ...toastConfigs.error,
    title: i18n.t('unsentForm.title'),
    textBody: i18n.t('unsentForm.message'),
    visibilityTime: OFFER_LASTS_MS,
    onPress: () => navigate(screen as 'Account', params as undefined),
  });

/**
 * The app may have been closed before a form was saved, or the first offer been missed. With a screen
 * only what was filled in there is offered. Gives whether there was any.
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
 * Keeps what the form of this place holds, from its sending until a good answer, whether or not the
 * form is still open. If none comes to a form that was left, a toast leads back to it.
 */
export const keeperOf =
  <Values extends object, Answer>(place: FormPlace) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    const userId = userOf(getState());
    const key = JSON.stringify([userId, ...place]);
    const find = () => getState().formReducer.unsentForms.find(form => form.key === key);

    const store = (changes: Partial<Values>, isWaiting?: boolean) => {
      // Nothing of somebody who has signed out meanwhile is stored again.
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
      /** What the form held when it was left, and its request if that is still under way. */
      changes: (underWay.get(key)?.changes ?? find()?.changes) as Partial<Values> | undefined,
      sending: underWay.get(key) as Sending<Values, Answer> | undefined,
      send,
      forget,
      /** For a good answer that has led on to another screen: what the form holds stays, but isn't offered. */
      rest: () => {
        const form = find();
        if (form) dispatch(storeUnsentForm({ ...form, isWaiting: true }));
      },
      /** For a way that leads back to the form. */
      setAside: async (changes: Partial<Values>) => store(await withLastingPhotos(changes), true),
      enter: () => {
        onScreen.add(key);
      },
      /** Whoever leaves while nothing is sent has given up what the form holds. */
      leave: ({ isUntold = false, comesBack = false }) => {
        onScreen.delete(key);
        if (underWay.has(key) || comesBack) return;
        if (isUntold) offerAgain();
        else forget();
      },
    };
  };

/** For a form that can't be opened any more, as what it would change is gone. */
export const forgetForm = (place: FormPlace) => (dispatch: AppDispatch) =>
  dispatch(keeperOf(place)).leave({});

/** For a form that has led its user on to another screen, from which he may come back. */
export const restForm = (place: FormPlace) => (dispatch: AppDispatch) =>
  dispatch(keeperOf(place)).rest();
