/*
 * Fills the screen with one picture and lays a progress circle over it until loading ends.
 * Progress events set the share, and the end of loading takes the circle away. Closing is left to
 * the caller; the swipe for it is on for iOS only.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { FullScreen } from '../../components/FullScreen';
import { ProgressCircle } from '../../components/ProgressCircle';
import { platformName } from '../../platform/platformName';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';

type Props = { uri?: string; onClose: () => void };

/** Shows a licence's picture over the whole screen, for somebody who asks to see the paper. */
export const LicenceViewer = ({ uri, onClose }: Props) => {
  const { t } = useTranslation();
  // Runs from 0 to 1: 300 of 1200 bytes give 0.25. An unknown total of 0 gives 0 instead of a
  // division by zero.
  const [share, setShare] = useState(0);
  const [isLoading, setLoading] = useState(true);
  return (
    <FullScreen
      label={t('licences.title')}
      closesBySwipe={platformName() === 'ios'}
      onClose={onClose}
    >
      <Picture
        source={{ uri }}
        contentFit="contain"
        style={StyleSheet.absoluteFill}
        onProgress={({ loaded, total }) => setShare(total ? loaded / total : 0)}
        onLoadEnd={() => setLoading(false)}
      />
      {isLoading && <ProgressCircle share={share} />}
    </FullScreen>
  );
};
