/*
 * Draws the brown band at the top of a screen, with a round back button, a centred title and an
 * optional second button on the right. The room that `useHeaderRoom` reports is added to the
 * height and again as padding at the top, so the content keeps the height that was asked for. Back
 * goes through the navigation unless the caller brings a handler of its own.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { colors } from '../resources/colors';
import { useTranslation } from '../resources/i18n';
import { images } from '../resources/images';
import { useHeaderRoom } from './ChatHeader';
import { Heading } from './Heading';

type Props = {
  title?: string;
  /**
   * Replaces going back, rather than running before it: a handler that should also leave the
   * screen has to navigate itself.
   */
  onBackPressed?: () => void;
  /**
   * Tints the band's content area with `drawerOverlay`.
   */
  showImageBackground?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  arrowStyleColor?: string;
  backButtonStyle?: StyleProp<ViewStyle>;
  /**
   * Height without the room at the top. With the default 120 and a room of 40, the header is 160
   * high.
   */
  height?: number;
  /**
   * `label` is read out by screen readers; what shows is the `icon`.
   */
  auxiliaryButton?: { label: string; icon: ReactNode; action: () => void };
  auxiliaryButtonStyle?: StyleProp<ViewStyle>;
};

export const Header = ({
  title,
  onBackPressed,
  showImageBackground = false,
  titleStyle,
  style,
  arrowStyleColor = colors.white,
  backButtonStyle,
  height = 120,
  auxiliaryButton,
  auxiliaryButtonStyle,
}: Props) => {
  const navigation = useNavigation();
  const { t } = useTranslation();
  const room = useHeaderRoom();
  return (
    <View style={{ height: height + room }}>
      <View style={[styles.band, { paddingTop: room }, style]}>
        <View style={[styles.column, showImageBackground && styles.shade]}>
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={t('button.back')}
            style={[styles.circle, { left: 20 }, backButtonStyle]}
            onPress={onBackPressed ?? (() => navigation.goBack())}
          >
            <images.Arrow color={arrowStyleColor} />
          </TouchableOpacity>
          <View style={styles.title}>
            {title ? (
              <Heading spare={0} style={titleStyle}>
                {title}
              </Heading>
            ) : null}
          </View>
          {auxiliaryButton && (
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={auxiliaryButton.label}
              style={[styles.circle, { right: 20 }, auxiliaryButtonStyle]}
              onPress={auxiliaryButton.action}
            >
              {auxiliaryButton.icon}
            </TouchableOpacity>
          )}
        </View>
      </View>
    </View>
  );
};

/**
 * The title's half of the width keeps it clear of the buttons: on a screen 360 wide it spans 90 to
 * 270, while the circles end at 70 and begin at 290. Title and circles are both 50 high and start
 * 20 from the top, so change these numbers together.
 */
const styles = StyleSheet.create({
  band: { flex: 1, backgroundColor: colors.brown },
  column: { flex: 1, alignItems: 'center', paddingTop: 20 },
  shade: { backgroundColor: colors.drawerOverlay },
  title: { width: '50%', height: 50, justifyContent: 'center' },
  circle: {
    position: 'absolute',
    top: 20,
    width: 50,
    height: 50,
    borderRadius: 25,
    backgroundColor: colors.brown,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
