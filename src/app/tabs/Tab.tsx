import { StyleSheet, TouchableOpacity } from 'react-native';
import { logAction } from '../../api/log';
import { NAVIGATION_BOTTOM_TABS_HEIGHT } from '../../map/constants';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { navigate } from '../../resources/navigation';
import { useAppDispatch } from '../../store/hooks';
import { setActiveTeam } from '../../teams/setters';
import { ChatDot } from './ChatDot';
import type { TabInfo } from './tabs';

export const Tab = ({ name, label, icon: Icon, size, screen, activityId }: TabInfo) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const press = () => {
    navigate(screen);
    dispatch(logAction({ activityId }));
  };
  const longPress = () => {
    if (name === 'Team') dispatch(setActiveTeam(null));
  };
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={t(label)}
      testID={`tab-${name}`}
      style={styles.tab}
      onPress={press}
      onLongPress={longPress}
    >
      <Icon width={size} height={size} color={colors.white} />
      {name === 'ChatList' && <ChatDot />}
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  tab: {
    flex: 1,
    height: NAVIGATION_BOTTOM_TABS_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
