import { useRef, useState } from 'react';
import { FlatList, StyleSheet, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '../../resources/colors';
import { Picture } from '../../resources/images/Picture';
import { FullScreen } from '../FullScreen';

type Props = {
  label: string;
  /** Addresses. */
  photos: (string | undefined)[];
  /** The one to begin with. */
  first: number;
  onClose: () => void;
};

/** Photos over the whole screen, to leaf through sideways and to sweep away up or down. */
export const PhotoViewer = ({ label, photos, first, onClose }: Props) => {
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const list = useRef<FlatList>(null);
  const [shown, setShown] = useState(first);
  return (
    <FullScreen label={label} onClose={onClose}>
      <FlatList
        ref={list}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        data={photos}
        keyExtractor={(_, index) => String(index)}
        initialScrollIndex={first}
        getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setShown(Math.round(nativeEvent.contentOffset.x / width))}
        renderItem={({ item }) => (
          <Picture source={{ uri: item }} contentFit="contain" style={{ width, height }} />
        )}
      />
      <View accessibilityRole="tablist" style={[styles.dots, { bottom: bottom + 16 }]}>
        {photos.map((_, index) => (
          <TouchableOpacity
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is a place in the row
            key={index}
            accessibilityRole="tab"
            accessibilityLabel={`${label} ${index + 1}`}
            aria-selected={index === shown}
            style={styles.reach}
            onPress={() => list.current?.scrollToIndex({ index })}
          >
            <View style={[styles.dot, index === shown && { backgroundColor: colors.yelow }]} />
          </TouchableOpacity>
        ))}
      </View>
    </FullScreen>
  );
};

const styles = StyleSheet.create({
  dots: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  reach: { width: 36, height: 48, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.white },
});
