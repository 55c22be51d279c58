/*
 * Lets the user place a picture behind a round frame and has the square around that frame cut out.
 * The layout of the stage gives the frame's size, and the loaded picture gives its own; from both
 * follow the picture's size on screen and the gestures that move it. The result or a failure goes
 * to the caller, who takes the editor away.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { PhotoAsset } from '../../platform/photoLibrary.types';
import { pictureEditor } from '../../platform/pictureEditor';
import type { Size } from '../../platform/pictureEditor.types';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { BackButton } from '../BackButton';
import { Button } from '../Button';
import { covering } from './framing';
import { RoundFrame } from './RoundFrame';
import { useFraming } from './useFraming';

const PIXELS = 500;
const QUALITY = 85;

/** Free space beside the frame, and above and below it for the buttons. */
const SIDES = 40;
/**
 * Total for both ends, as `SIDES` is for both sides: a stage 800 high leaves at most 560 for the
 * frame.
 */
const ENDS = 240;

type Props = {
  uri: string;
  onDone: (photo: PhotoAsset) => void;
  /** Called when the user leaves the editor, or with the reason why the picture can't be used. */
  onCancel: (reason?: unknown) => void;
};

/** Cuts the square around a circle out of a picture. */
export const CropEditor = ({ uri, onDone, onCancel }: Props) => {
  const { t } = useTranslation();
  const insets = useSafeAreaInsets();
  const [stage, setStage] = useState<Size>({ width: 0, height: 0 });
  const [original, setOriginal] = useState<Size | null>(null);
  const [isCutting, setCutting] = useState(false);
  // The tighter direction decides: a stage of 390 by 800 gives min(350, 560) = 350. Before the
  // first layout the stage is 0 by 0, which would give -240, so 1 is the least.
  const frame = Math.max(Math.min(stage.width - SIDES, stage.height - ENDS), 1);
  // Until the picture has loaded, the stage's size stands in for its own. The picture is drawn
  // transparent meanwhile, as it must be mounted to report its size, and the button stays
  // disabled.
  const picture = covering(original ?? stage, frame);
  const { view, gesture, moving, square } = useFraming(stage, picture, frame);

  const cut = () => {
    // Isn't set back here: `GalleryCropper` unmounts the editor after success and failure alike.
    setCutting(true);
    // `square` is called at the press, not while rendering. With both handlers in one `then`, an
    // error thrown by `onDone` doesn't reach `onCancel`.
    pictureEditor.crop(uri, square(), PIXELS, QUALITY).then(onDone, onCancel);
  };

  return (
    <View style={styles.layer}>
      <GestureDetector gesture={gesture}>
        <View
          ref={view}
          testID="crop-stage"
          style={styles.stage}
          onLayout={({ nativeEvent }) => setStage(nativeEvent.layout)}
        >
          <Animated.View style={[picture, { opacity: original ? 1 : 0 }, moving]}>
            <Picture
              source={{ uri }}
              contentFit="fill"
              style={StyleSheet.absoluteFill}
              onLoad={({ source }) => setOriginal(source)}
              onError={({ error }) => onCancel(error)}
            />
          </Animated.View>
          <RoundFrame stage={stage} diameter={frame} />
        </View>
      </GestureDetector>
      <View style={[styles.back, { top: insets.top + 20 }]}>
        <BackButton onPress={() => onCancel()} />
      </View>
      <View style={[styles.done, { bottom: insets.bottom + 34 }]}>
        <Button loading={isCutting} disabled={!original} onPress={cut}>
          {t('done')}
        </Button>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: colors.black },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  back: { position: 'absolute', left: 20 },
  done: {
    position: 'absolute',
    width: '100%',
    maxWidth: 440,
    paddingHorizontal: 20,
    alignSelf: 'center',
  },
});
