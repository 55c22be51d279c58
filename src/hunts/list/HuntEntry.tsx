/*
 * Joins a hunt to its card by choosing the time and the buttons that suit its state and the user.
 * The buttons dispatch the actions that start, end or manage the hunt, and `onTurned` tells the
 * parent when a start or an end has succeeded.
 */
import { useNavigation } from '@react-navigation/native';
import { userData$ } from '../../account/selectors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { manageHunt } from '../manageHunt';
import type { HuntRecord } from '../records';
import { endHunt, startHunt } from '../start/actions';
import { useIsTurning } from '../start/turnHunt';
import { type CardButton, HuntCard } from './HuntCard';

type Props = {
  hunt: HuntRecord;
  /** Called when the user has started or ended the hunt. */
  onTurned: () => void;
};

/** Its leader starts, manages and ends a hunt; everybody else reads about it. */
const useButtons = ({ hunt, onTurned }: Props): CardButton[] => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const isLeader = useAppSelector(userData$).id === hunt.user_id;
  // Start and end share this state; as the card shows only one of the two, the spinner lands on
  // the right button.
  const isLoading = useIsTurning(hunt.id);

  // A negative `ongoing` means that the hunt is over, and then its leader too can only read about
  // it.
  if (!isLeader || hunt.ongoing < 0) {
    const callback = () => navigation.navigate('HuntDetails', { huntId: hunt.id });
    return [{ label: t('details'), callback, isPretty: true }];
  }
  const start = async () => {
    // There are three outcomes: true reports the start and goes on to the check list, false goes
    // there without a report, and undefined does neither.
    const isStarted = await dispatch(startHunt(hunt));
    if (isStarted) onTurned();
    // The user may have left this screen during the request; then he isn't pulled away to the
    // check list.
    if (isStarted !== undefined && navigation.isFocused()) navigation.navigate('HuntCheckList');
  };
  const end = async () => {
    if (await dispatch(endHunt(hunt))) onTurned();
  };
  const manageButton = { label: t('button.manage'), callback: () => dispatch(manageHunt(hunt)) };
  return hunt.ongoing === 0
    ? [{ label: t('button.startHunt'), callback: start, isPretty: true, isLoading }, manageButton]
    : [
        { ...manageButton, isPretty: true },
        { label: t('button.endHunt'), callback: end, isLoading },
      ];
};

/**
 * A hunt that is over shows when it ended, the others show when they start.
 */
export const HuntEntry = ({ hunt, onTurned }: Props) => (
  <HuntCard
    hunt={hunt}
    subTitle={hunt.ongoing < 0 ? hunt.end : hunt.start}
    buttons={useButtons({ hunt, onTurned })}
  />
);
