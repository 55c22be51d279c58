/*
 * Shows the bell button, which opens and closes the notification list through pressBell. The store
 * tells whether the list is open and whether there are notifications not yet viewed. The white
 * icon always stays in place, and the blinking red one is laid over it as a child of the button.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useAppState } from '../../components/AppStateProvider';
import { notViewedNotifs$ } from '../../notifications/selectors';
import { Pulsing } from '../../platform/motion';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { pressBell } from './actions';
import { ControlButton } from './ControlButton';

const blink = { from: { opacity: 0 }, to: { opacity: 1 } };

/** A red bell that blinks over the button's white one while there is news. */
const NewsBell = () => (
  <Pulsing testID="news-bell" {...blink} duration={650} style={{ position: 'absolute' }}>
    <MaterialCommunityIcons name="bell" size={28} color={colors.red2} />
  </Pulsing>
);

export const NotificationBell = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector(state => state.notificationReducer.isNotificationVisible);
  const hasNews = useAppSelector(notViewedNotifs$);
  // The animation is mounted only while the app is in the foreground, so it doesn't keep running
  // in the background. An open list hides it too, because the icon is then a cross.
  const isActive = useAppState() === 'active';
  return (
    <ControlButton
      label={t('alarmSettings.notifications')}
      icon={isOpen ? 'close' : 'bell'}
      isLit={isOpen}
      isExpanded={isOpen}
      onPress={() => dispatch(pressBell())}
    >
      {hasNews && isActive && !isOpen && <NewsBell />}
    </ControlButton>
  );
};
