import { useRef, useState } from 'react';
import { userData$ } from '../../account/selectors';
import { SwitchSetting } from '../../components/SwitchSetting';
import { notSharedDevices$, userDevices$ } from '../../devices/selectors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { allowAlways } from '../../tracking/allowAlways';
import type { ContactRecord, SharingSetting } from '../records';
import { shareControl, shareWithContact } from '../sharing';
import { ContactSharing } from './ContactSharing';
import { FullAccess } from './FullAccess';

/** What a contact sees of the user and his dogs. */
export const ContactSwitches = ({ contact }: { contact: ContactRecord }) => {
  const { contact_user_id: accountId = 0, user_sharing, dogs_sharing } = contact;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { sharingPosition } = useAppSelector(userData$);
  const hasDogs = useAppSelector(userDevices$).length > 0;
  const notShared = useAppSelector(notSharedDevices$);
  const controlled = useAppSelector(state => state.contactsReducer.activeContactAdminDevices);
  const [prompt, setPrompt] = useState<'user' | 'dogs'>();
  const sending = useRef<Promise<boolean>>(undefined);

  const share = (setting: SharingSetting, isShared: boolean) => {
    sending.current = dispatch(shareWithContact(accountId, setting, isShared));
    return sending.current;
  };
  const shareMe = (isShared: boolean) => {
    if (isShared && !sharingPosition) setPrompt('user');
    else if (isShared) dispatch(allowAlways()).catch(() => undefined);
    return share('user_sharing', isShared);
  };
  const shareDogs = (isShared: boolean) => {
    if (isShared && notShared.length > 0) setPrompt('dogs');
    return share('dogs_sharing', isShared);
  };

  /** Whoever still keeps his position to himself has not meant it. */
  const closePrompt = async () => {
    setPrompt(undefined);
    if (prompt !== 'user') return;
    if (sharingPosition) return dispatch(allowAlways()).catch(() => undefined);
    await sending.current;
    share('user_sharing', false);
  };

  return (
    <>
      <SwitchSetting
        label={t('contacts.shareMyLocation')}
        value={Boolean(user_sharing)}
        onSwitch={shareMe}
      />
      {hasDogs && (
        <SwitchSetting
          label={t('contacts.shareDogsLocation')}
          value={Boolean(dogs_sharing)}
          onSwitch={shareDogs}
        />
      )}
      {hasDogs && Boolean(dogs_sharing) && (
        <FullAccess
          given={controlled}
          onSwitch={(deviceId, isGiven) => dispatch(shareControl(accountId, deviceId, isGiven))}
        />
      )}
      {prompt && (
        <ContactSharing isVisible sharingType={prompt} devices={notShared} onClose={closePrompt} />
      )}
    </>
  );
};
