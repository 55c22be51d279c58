import { useEventListener } from 'expo';
import { useVideoPlayer, type VideoPlayer, VideoView, type VideoViewProps } from 'expo-video';
import { type PropsWithChildren, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '../resources/images/Picture';
import { pictures } from '../resources/images/pictures';
import { useAppState } from './AppStateProvider';
import { AreaViewIOSDisabled } from './CustomSafeAreaView';

const film = require('../../assets/background.mp4');

const defaults = {
  muted: true,
  loop: true,
  audioMixingMode: 'mixWithOthers',
  keepScreenOnWhilePlaying: false,
} as const;

/**
 * The vertical place that stays in sight. Hunter and dog stand below the middle, so a wide window
 * mostly cuts off sky.
 */
const SKY = '72%';

type Props = PropsWithChildren<{
  videoProps?: Partial<Pick<VideoPlayer, keyof typeof defaults | 'playbackRate' | 'volume'>> &
    Pick<VideoViewProps, 'contentFit'>;
}>;

/**
 * Shows a film of a quiet forest behind the sign-in and intro screens, and a still picture until it
 * plays.
 */
export const BgVideo = ({ children, videoProps = {} }: Props) => {
  const { contentFit = 'cover', ...settings } = videoProps;
  const player = useVideoPlayer(film, made => {
    Object.assign(made, defaults, settings);
  });
  const appState = useAppState();
  // An iPhone stops the film while the app is away, and doesn't start it again.
  useEffect(() => {
    if (appState === 'active' && player.status === 'readyToPlay') player.play();
  }, [appState, player]);
  // Plays only a film that is ready: a browser's player throws when the film could not be loaded.
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'readyToPlay') player.play();
  });
  return (
    <AreaViewIOSDisabled styles={StyleSheet.absoluteFill}>
      <Picture
        source={pictures.BackgroundStill}
        contentPosition={{ left: '50%', top: SKY }}
        style={StyleSheet.absoluteFill}
      />
      <VideoView
        // expo-video's types for browsers want a class that the package doesn't export. The cast
        // can go when they take what `useVideoPlayer` gives.
        player={player as never}
        contentFit={contentFit}
        nativeControls={false}
        // Android's other kind of surface would hide the still picture until the film plays.
        surfaceType="textureView"
        style={[styles.film, { objectPosition: `50% ${SKY}` } as object]}
      />
      <View style={StyleSheet.absoluteFill}>{children}</View>
    </AreaViewIOSDisabled>
  );
};

const styles = StyleSheet.create({
  // A browser's video keeps its own size unless it is given one.
  film: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
