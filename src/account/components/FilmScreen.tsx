import { LinearGradient } from 'expo-linear-gradient';
import type { PropsWithChildren } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BgVideo } from '../../components/BgVideo';
import { DarkStatusBar } from '../../components/CustomSafeAreaView';
import { column } from '../../components/column';
import { Text } from '../../components/Text';
import { keepKeyboard } from '../../platform/keepKeyboard';
import { dragWithKeyboard } from '../../platform/keyboard';
import { colors } from '../../resources/colors';
import { images } from '../../resources/images';
import { useAppSelector } from '../../store/hooks';

/** The logo over the film, on a shade so that it stays readable against a bright sky. */
const SignInUpHeader = () => (
  <LinearGradient colors={['rgba(0,0,0,0.75)', 'transparent']} style={styles.band}>
    <images.LogoWhite width={225} height={40} />
  </LinearGradient>
);

/** The film and the logo behind all screens that come before the sign-in. */
export const FilmScreen = ({ children }: PropsWithChildren) => (
  <BgVideo>
    <SignInUpHeader />
    {children}
  </BgVideo>
);

const useKeyboardOpen = () =>
  useAppSelector(({ settingsReducer }) => settingsReducer.keyboardIsVisible);

/**
 * The panel with a form over the film. Leaves the film in sight until the keyboard needs the room.
 */
export const FilmPanel = ({ title, children }: PropsWithChildren<{ title: string }>) => {
  const { top, bottom } = useSafeAreaInsets();
  const isOpen = useKeyboardOpen();
  return (
    <KeyboardAvoidingView behavior="padding" style={[styles.place, !isOpen && styles.belowLogo]}>
      {isOpen && <DarkStatusBar />}
      <View
        {...keepKeyboard}
        style={[styles.panel, isOpen ? [styles.open, { paddingTop: top }] : styles.resting]}
      >
        <ScrollView
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={dragWithKeyboard}
          contentContainerStyle={[styles.content, { paddingBottom: bottom + 12 }]}
        >
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          {children}
        </ScrollView>
      </View>
    </KeyboardAvoidingView>
  );
};

/** The panel's buttons: at its foot, or below the field while somebody types. */
export const PanelActions = ({ children }: PropsWithChildren) => (
  <View style={[styles.actions, !useKeyboardOpen() && styles.atFoot]}>{children}</View>
);

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 260,
    paddingTop: 50,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  place: { flex: 1, justifyContent: 'flex-end' },
  belowLogo: { paddingTop: 110 },
  panel: { backgroundColor: colors['light-grey2'], overflow: 'hidden' },
  resting: { height: 500, flexShrink: 1, borderTopLeftRadius: 30, borderTopRightRadius: 30 },
  open: { flex: 1 },
  content: {
    ...column,
    flexGrow: 1,
    paddingTop: 24,
    paddingHorizontal: 24,
    gap: 12,
  },
  title: { fontFamily: 'Roboto-Bold', fontSize: 28, color: colors.brown, marginBottom: 4 },
  actions: { marginTop: 8, gap: 8, alignItems: 'center' },
  atFoot: { marginTop: 'auto' },
});
