import { type ComponentProps, useState } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '../../resources/colors';
import { Sheet } from '../Sheet';
import { PhotoGrid } from './PhotoGrid';

type Props = ComponentProps<typeof PhotoGrid> & {
  /** Height of the room below the preview. */
  space: number;
};

const OVERLAP = 25;
const PULL = 100;

/**
 * The sheet of photos below the square preview. Pulled up it shows more photos, pulled down it
 * closes.
 */
export const PhotoSheet = ({ space, ...grid }: Props) => {
  const [isClosed, setClosed] = useState(false);
  const rest = Math.max(space + OVERLAP, PULL + OVERLAP);
  if (isClosed) return null;
  return (
    <Sheet
      snapPoints={[rest, rest + PULL]}
      enableDynamicSizing={false}
      enablePanDownToClose
      onClose={() => setClosed(true)}
      style={styles.sheet}
      backgroundStyle={{ backgroundColor: colors['light-grey'] }}
    >
      <PhotoGrid {...grid} />
    </Sheet>
  );
};

const styles = StyleSheet.create({
  sheet: { borderRadius: 15, boxShadow: '0 -2px 12px rgba(0,0,0,0.15)' },
});
