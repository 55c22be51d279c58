import { StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '../../resources/colors';
import { Picture } from '../../resources/images/Picture';
import { FullScreen } from '../FullScreen';
import { Pager } from '../Pager';

type Props = {
  label: string;
  /** Addresses of the photos. */
  photos: (string | undefined)[];
  /** Index of the first photo to show. */
  first: number;
  onClose: () => void;
};

/** Photos over the whole screen, to leaf through sideways and to sweep away up or down. */
export const PhotoViewer = ({ label, photos, first, onClose }: Props) => {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  return (
    <FullScreen label={label} onClose={onClose}>
      <Pager
        pages={photos}
        renderPage={uri => <Picture source={{ uri }} contentFit="contain" style={{ height }} />}
        first={first}
        names={photos.map((_, index) => `${label} ${index + 1}`)}
        dotsStyle={[styles.dots, { bottom: bottom + 16 }]}
        dotStyle={{ backgroundColor: colors.white }}
      />
    </FullScreen>
  );
};

const styles = StyleSheet.create({
  dots: { position: 'absolute', left: 0, right: 0, pointerEvents: 'box-none' },
});
