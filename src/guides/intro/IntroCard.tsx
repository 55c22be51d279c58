/*
 * Lays a card with a picture, two texts and one button over a video background. The caller
 * supplies the texts and the work behind the button; the card shows the button as loading while
 * that work runs and swallows its failure. It does not navigate by itself, so moving on is up to
 * `onContinue`.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BgVideo } from '../../components/BgVideo';
import { Button } from '../../components/Button';
import { Text } from '../../components/Text';
import { screen } from '../../platform/screen';
import { colors } from '../../resources/colors';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { useBusy } from '../../resources/utils/hooks';

type Props = {
  title: TextKey;
  message: TextKey;
  /** Asks for a permission and goes on; when it fails the user can press again. */
  onContinue: () => Promise<void>;
};

/**
 * The card's top padding and the picture's offset both follow from this: at 96 the picture rises
 * 48 above the card's edge, and the title begins 68 below that edge, 20 under the picture.
 */
const PICTURE = 96;

/** One question of the introduction: a card over the quiet forest. */
export const IntroCard = ({ title, message, onContinue }: Props) => {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const [isBusy, whileBusy] = useBusy();

  useEffect(() => screen.colourNavigationBar(colors.yelow), []);

  // The failure is caught before `whileBusy` gets the promise, so a failed request ends the wait
  // like a finished one.
  const proceed = () => whileBusy(onContinue().catch(() => undefined));

  return (
    <BgVideo>
      <View style={[styles.place, { paddingBottom: bottom + 24 }]}>
        <View style={styles.card}>
          <Picture source={pictures.IntroSetting} style={styles.picture} contentFit="contain" />
          <Text accessibilityRole="header" style={styles.title}>
            {t(title)}
          </Text>
          <Text style={styles.message}>{t(message)}</Text>
          <Button onPress={proceed} loading={isBusy}>
            {t('button.continue')}
          </Button>
        </View>
      </View>
    </BgVideo>
  );
};

const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'flex-end', paddingHorizontal: 20 },
  card: {
    backgroundColor: colors.white,
    borderRadius: 20,
    padding: 24,
    paddingTop: PICTURE / 2 + 20,
    gap: 16,
  },
  picture: {
    position: 'absolute',
    top: -PICTURE / 2,
    alignSelf: 'center',
    width: PICTURE,
    height: PICTURE,
  },
  title: { fontFamily: 'Roboto-Medium', fontSize: 22, textAlign: 'center', color: colors.brown },
  message: {
    fontSize: 16,
    lineHeight: 23,
    textAlign: 'center',
    color: colors.brown,
    marginBottom: 8,
  },
});
