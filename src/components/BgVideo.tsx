import { useVideoPlayer, VideoView, type VideoViewProps } from 'expo-video';
import { type PropsWithChildren, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { platformName } from '../platform/platformName';
import { Picture } from '../resources/images/Picture';
import { pictures } from '../resources/images/pictures';
import { AreaViewIOSDisabled } from './AreaViewIOSDisabled';

type Props = PropsWithChildren<{ videoProps?: Partial<Omit<VideoViewProps, 'player'>> }>;

const film = require('../../assets/background.mp4');

/** A quiet forest behind the sign-in and intro screens; its still picture until the film plays. */
export const BgVideo = ({ children, videoProps }: Props) => {
  const [isPlaying, setPlaying] = useState(false);
  const player = useVideoPlayer(film, made => {
    made.muted = true;
    made.loop = true;
    made.audioMixingMode = 'mixWithOthers';
    made.keepScreenOnWhilePlaying = false;
    made.play();
  });
  return (
    <AreaViewIOSDisabled styles={StyleSheet.absoluteFill}>
      {platformName() === 'android' && (
        <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      )}
      <VideoView
        contentFit="cover"
        nativeControls={false}
        {...videoProps}
        player={player as never}
        style={StyleSheet.absoluteFill}
        onFirstFrameRender={() => setPlaying(true)}
      />
      {!isPlaying && <Picture source={pictures.BackgroundStill} style={StyleSheet.absoluteFill} />}
      <View style={StyleSheet.absoluteFill}>{children}</View>
    </AreaViewIOSDisabled>
  );
};
