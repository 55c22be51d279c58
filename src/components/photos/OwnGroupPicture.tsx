import { type ComponentProps, useState } from 'react';
import { useTranslation } from '../../resources/i18n';
import { usePicked } from '../../resources/navigation';
import { Button } from '../Button';
import { hideToast, showFailure } from '../toast';
import type { PhotoChange, PickedPhoto } from './GalleryCropper';
import { GroupPicture } from './GroupPicture';

type Props = Pick<ComponentProps<typeof GroupPicture>, 'kind'> & {
  /** The name under which the backend keeps it. */
  photo?: string;
  isMine: boolean;
  upload: (photo: PickedPhoto) => Promise<boolean>;
  remove: () => Promise<boolean>;
};

/** Its owner changes it at once. A photo that did not get through stays, to be sent again or changed. */
export const OwnGroupPicture = ({ kind, photo, isMine, upload, remove }: Props) => {
  const { t } = useTranslation();
  const [change, setChange] = useState<PhotoChange>();
  const [state, setState] = useState<'busy' | 'unsent'>();

  const send = async (next: PickedPhoto) => {
    setChange(next);
    setState('busy');
    hideToast();
    const isStored = await upload(next);
    if (!isStored) showFailure('contacts.errorMessage');
    setState(isStored ? undefined : 'unsent');
  };
  usePicked('photo', send);

  const drop = async () => {
    if (state === 'unsent') {
      setChange(undefined);
      return setState(undefined);
    }
    setState('busy');
    const isGone = await remove();
    if (!isGone) showFailure(kind === 'group' ? 'groups.photoNotDeleted' : 'contacts.errorMessage');
    if (isGone) setChange(null);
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
