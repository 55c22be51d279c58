/*
 * Shows what a peer may see as switches and sends each change as soon as a switch is flipped.
 * Switching on the user's position while `sharingPosition` is off, or the dogs while some devices
 * are not shared, also opens a prompt, without holding back the request. A ref keeps the latest
 * request, so that closing the prompt can wait for it before it takes the sharing back.
 */
import { useRef, useState } from 'react';
import { userData$ } from '../../account/selectors';
import { SwitchSetting } from '../../components/SwitchSetting';
import { notSharedDevices$, userDevices$ } from '../../devices/selectors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { allowAlways } from '../../tracking/allowAlways';
import type { SharingSetting } from '../records';
import { endControl, type Peer, shareControl, shareWith } from '../sharing';
import { ContactSharing } from './ContactSharing';
import { FullAccess } from './FullAccess';

type Props = {
  peer: Peer;
  /** True when the contact or group sees the user's position. */
  seesMe: boolean;
  seesDogs: boolean;
  /**
   * Ids of the devices over which the peer has control. As long as there are any, FullAccess stays
   * on screen even when the dogs are hidden, so that control can still be ended.
   */
  controlled: number[];
};

/** The switches for what a contact or a group sees of the user and his dogs. */
export const SharingSwitches = ({ peer, seesMe, seesDogs, controlled }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { sharingPosition } = useAppSelector(userData$);
  const hasDogs = useAppSelector(userDevices$).length > 0;
  const notShared = useAppSelector(notSharedDevices$);
  const [prompt, setPrompt] = useState<'user' | 'dogs'>();
  const sending = useRef<Promise<boolean>>(undefined);

  const share = (setting: SharingSetting, isShared: boolean) => {
    sending.current = dispatch(shareWith(peer, setting, isShared));
    return sending.current;
  };
  const locateAlways = () => void dispatch(allowAlways()).catch(() => undefined);

  const shareMe = (isShared: boolean) => {
    if (isShared && !sharingPosition) setPrompt('user');
    else if (isShared) locateAlways();
    return share('user_sharing', isShared);
  };
  const shareDogs = (isShared: boolean) => {
    if (isShared && notShared.length > 0) setPrompt('dogs');
    return share('dogs_sharing', isShared);
  };

  const closePrompt = async () => {
    setPrompt(undefined);
    // `prompt` still has the value of this render, although the state has just been cleared.
    // Closing the prompt for the dogs changes nothing else.
    if (prompt !== 'user') return;
    if (sharingPosition || !peer.isTakenBack) return locateAlways();
    // The request that switched the sharing on must finish first. Otherwise the two could overtake
    // each other and leave the position shared.
    await sending.current;
    share('user_sharing', false);
  };

  return (
    <>
      <SwitchSetting label={t('contacts.shareMyLocation')} value={seesMe} onSwitch={shareMe} />
      {hasDogs && (
        <SwitchSetting
          label={t('contacts.shareDogsLocation')}
          value={seesDogs}
          onSwitch={shareDogs}
        />
      )}
      {((hasDogs && seesDogs) || controlled.length > 0) && (
        <FullAccess
          given={controlled}
          onSwitch={(deviceId, isGiven) => dispatch(shareControl(peer, deviceId, isGiven))}
          onEndAll={() => dispatch(endControl(peer))}
        />
      )}
      {prompt && (
        <ContactSharing isVisible sharingType={prompt} devices={notShared} onClose={closePrompt} />
      )}
    </>
  );
};
