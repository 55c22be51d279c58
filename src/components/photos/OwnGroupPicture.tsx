/*
 * Shows a group's picture and lets the owner replace or delete it straight away. A photo from
 * `usePicked` goes to `send`, which shows it at once and then awaits `upload`. `change` holds what
 * differs from the `photo` prop, and `state` decides whether the button is locked or a save button
 * offers another try.
 */
import { type ComponentProps, useState } from 'react';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { usePicked } from '../../resources/navigation';
import { useMounted } from '../../resources/utils/hooks';
import { Button } from '../Button';
import { hideToast, showFailure } from '../toast';
import type { PhotoChange, PickedPhoto } from './GalleryCropper';
import { GroupPicture } from './GroupPicture';

type Props = Pick<ComponentProps<typeof GroupPicture>, 'kind'> & {
  /** File name of the photo that the backend has. */
  photo?: string;
  /** The group's name. */
  name: string;
  isMine: boolean;
  upload: (photo: PickedPhoto) => Promise<boolean>;
  remove: () => Promise<boolean>;
};

/**
 * The picture of an existing group, which its owner can change at once. A photo that could not be
 * sent stays, so that the user can try again.
 */
export const OwnGroupPicture = ({ kind, photo, name, isMine, upload, remove }: Props) => {
  const isMounted = useMounted();
  const { t } = useTranslation();
  // Undefined shows the `photo` prop, null shows a deleted photo, and an object shows the picked
  // one. Hence the check against undefined below: with `??`, a deleted photo would come back.
  const [change, setChange] = useState<PhotoChange>();
  const [state, setState] = useState<'busy' | 'unsent'>();

  // The answer can arrive after the user has left the screen, so the message then carries the
  // group's name.
  const tellFailure = (text: TextKey, lasts?: number) =>
    showFailure(text, { about: isMounted() ? undefined : name, lasts });

  const send = async (next: PickedPhoto) => {
    setChange(next);
    setState('busy');
    hideToast();
    const isStored = await upload(next);
    if (!isStored) tellFailure('contacts.errorMessage');
    setState(isStored ? undefined : 'unsent');
  };
  usePicked('photo', send);

  const drop = async () => {
    // An unsent photo never replaced the stored one, so dropping it needs no call to `remove`, and
    // `photo` shows again.
    if (state === 'unsent') {
      setChange(undefined);
      return setState(undefined);
    }
    setState('busy');
    const isGone = await remove();
    if (isGone) setChange(null);
    else if (kind === 'group') tellFailure('groups.photoNotDeleted', 2500);
    else tellFailure('contacts.errorMessage');
    setState(undefined);
  };
  return (
    <>
      <GroupPicture
        kind={kind}
        photo={change === undefined ? photo : change}
        isLocked={!isMine || state === 'busy'}
        onRemove={drop}
      />
      {change && state === 'unsent' && (
        <Button buttonStyle="bordered" onPress={() => send(change)}>
          {t('button.save')}
        </Button>
      )}
    </>
  );
};
