/*
 * Draws the switch that shares the user's position and carries out the change. The switch shows
 * the `sharingPosition` of the entry, and a press dispatches a step that asks before a stop, sends
 * the change and resolves to whether it was done.
 */
import { ask } from '../../components/ConfirmationModalNew';
import { SwitchSetting } from '../../components/SwitchSetting';
import { i18n, useTranslation } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import type { Step } from '../../store/types';
import { allowAlways } from '../../tracking/allowAlways';
import { sharePosition } from '../../tracking/sharing';
import { showRefusal } from '../commands';
import type { SectionProps } from './Sections';

const agreesToStop = () =>
  ask({
    label: i18n.t('stopPosition.title'),
    messages: [{ message: i18n.t('stopPosition.message') }],
    confirmText: i18n.t('button.stopSharing'),
    cancelText: i18n.t('button.cancel'),
  });

const switchSharing =
  (user_id: number | undefined, isShared: boolean): Step<Promise<boolean>> =>
  async dispatch => {
    // Only turning off asks first. When the user declines, nothing is sent and the switch gets
    // false.
    if (!isShared && !(await agreesToStop())) return false;
    const isDone = await dispatch(sharePosition({ user_id }, isShared));
    if (!isDone) showRefusal();
    // This isn't awaited, so the switch gets its answer without waiting for it, and the catch
    // keeps a failure from surfacing as an unhandled rejection.
    if (isShared) dispatch(allowAlways()).catch(() => undefined);
    return isDone;
  };

/** Whether others see where the user is. */
export const SharingSwitch = ({ entry: { user_id, sharingPosition } }: SectionProps) => {
  const dispatch = useAppDispatch();
  const { t } = useTranslation();
  return (
    <SwitchSetting
      label={t('sharePosition')}
      value={sharingPosition}
      onSwitch={isShared => dispatch(switchSharing(user_id, isShared))}
    />
  );
};
