import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import Animated, { css } from 'react-native-reanimated';
import { useAppState } from '../../components/AppStateProvider';
import { notViewedNotifs$ } from '../../notifications/selectors';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { pressBell } from './actions';
import { ControlButton } from './ControlButton';

/** Blinks red over the white one. */
const NewsBell = () => (
  <Animated.View testID="news-bell" style={blinking.bell}>
    <MaterialCommunityIcons name="bell" size={28} color={colors.red2} />
  </Animated.View>
);

export const NotificationBell = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector(state => state.notificationReducer.isNotificationVisible);
  const hasNews = useAppSelector(notViewedNotifs$);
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

const blinking = css.create({
  bell: {
    position: 'absolute',
    animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
    animationDuration: 650,
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  },
});
