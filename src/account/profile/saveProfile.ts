/*
 * Sends the form's fields to the backend, puts the record from the answer into the store, and only
 * then uploads or removes the photo. Failures travel as text keys: updateProfile gives either a
 * record or a string, and saveProfile tells them apart by that type. Because the photo comes
 * second, a failure may also mean that the fields are saved and just the photo is not.
 */
import { describeFailure, isObject, isRefused } from '../../api/backendCall';
import { apiClient } from '../../api/client';
import { BASE_URL } from '../../api/config';
import { rememberAsker, watchUser } from '../../api/formerUser';
import { log } from '../../api/log';
import type { PhotoChange, PickedPhoto } from '../../components/photos';
import { deletePhoto } from '../../components/photos/deletePhoto';
import { uploadPhoto } from '../../components/photos/uploadPhoto';
import type { Step } from '../../store/types';
import { getUser, setUser } from '../actions';
import { accountRecord, type UserRecord } from '../records';
import type { Profile } from './profileForm';

export type SaveFailure = 'registration.error.phone_not_unique' | 'account.error.saveFailed';

const toFields = (profile: Profile) => ({
  name: `${profile.firstName} ${profile.lastName}`.trim(),
  first_name: profile.firstName.trim(),
  last_name: profile.lastName.trim(),
  email: profile.email.trim(),
  address: profile.address.trim(),
  icon: profile.icon.trim(),
  phone: profile.phone.trim(),
  city: profile.city.trim(),
  country: profile.country,
  zipcode: profile.zipcode.trim(),
  formatResponse: 'true',
});

/**
 * Looks for an entry such as { phone_not_unique: ... } in the failure's data array. A failure
 * without such an array ends as the general text.
 */
const isPhoneTaken = (failure: unknown) => {
  const details = isObject(failure) && failure.data;
  return (
    Array.isArray(details) && details.some(entry => isObject(entry) && 'phone_not_unique' in entry)
  );
};

const updateProfile =
  (profile: Profile): Step<Promise<UserRecord | SaveFailure>> =>
  async (dispatch, getState) => {
    const end = rememberAsker(getState);
    const url = `${BASE_URL}users/update`;
    try {
      const { data: body } = await apiClient.postForm(url, toFields(profile));
      const user = body?.status === 200 && accountRecord(body.data);
      if (user) return user;
      // Lands in the catch below, so a refusal is logged and turned into a text key just like a
      // failed request. The data goes along because isPhoneTaken searches it.
      throw { message: body?.message, code: body?.status, data: body?.data };
    } catch (failure) {
      // The payload names the url alone and leaves out the profile's personal fields.
      const payload = JSON.stringify({ url });
      const error = describeFailure(failure);
      dispatch(log({ method: 'handleSubmitForm Account', payload, error }));
      return isPhoneTaken(failure)
        ? 'registration.error.phone_not_unique'
        : 'account.error.saveFailed';
    } finally {
      // Runs after the returns above too, so what rememberAsker began is ended on every path.
      end();
    }
  };

/**
 * A text body counts as a failed upload here, whereas the removal below accepts one that is not
 * refused.
 */
const isTaken = ({ data }: { data: unknown }) => typeof data !== 'string' && !isRefused(data);

const upload = (photo: PickedPhoto) =>
  uploadPhoto({ method: 'handleUploadPhoto Account', owner: 'users', photo, accepts: isTaken });

const remove = () =>
  deletePhoto({
    method: 'deletePhoto Account',
    owner: 'users',
    accepts: ({ data }) => !isRefused(data),
  });

/**
 * Saves the profile, then its photo. Gives nothing when all is saved, else the text for what went
 * wrong.
 */
export const saveProfile =
  (profile: Profile, photo: PhotoChange): Step<Promise<SaveFailure | undefined>> =>
  async (dispatch, getState) => {
    // Read before the new record reaches the store, so it tells whether the account had a photo
    // when saving began.
    const { photo: storedPhoto } = getState().userReducer.data;
    const isStillSignedIn = watchUser(getState);
    const result = await dispatch(updateProfile(profile));
    if (typeof result === 'string') return result;
    // The fields are saved by now, so this is no failure; the store and the photo are left alone,
    // as they may belong to somebody else.
    if (!isStillSignedIn()) return;
    dispatch(setUser(result, false));
    // An undefined photo means no change and null means removal, which needs no request when there
    // was none stored.
    if (photo === undefined || (photo === null && !storedPhoto)) return;
    const isDone = (await dispatch(photo ? upload(photo) : remove())) !== false;
    // Fetches the record again even after a failed photo change, so that the store follows what
    // the backend holds.
    await dispatch(getUser());
    return isDone ? undefined : 'account.error.saveFailed';
  };
