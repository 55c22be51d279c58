/*
 * Draws a round button over the screen that toggles a flag in the store, and next to it the
 * DebugBox while that flag is set. The box is mounted only while open, so each opening starts
 * without a memory reading.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '../../resources/colors';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { toggleDebugModal } from '../setters';
import { DebugBox } from './DebugBox';

/** Opens and closes the testers' figures. */
export const DebugButton = () => {
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const isOpen = useAppSelector(({ settingsReducer }) => settingsReducer.isDebugModalVisible);
  return (
    <>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel="Debug"
        aria-expanded={isOpen}
        style={[styles.button, { top: top + 80 }, isOpen && { backgroundColor: colors.yelow }]}
        onPress={() => dispatch(toggleDebugModal())}
      >
        <MaterialCommunityIcons name={isOpen ? 'close' : 'bug'} size={26} color={colors.white} />
      </TouchableOpacity>
      {isOpen && <DebugBox />}
    </>
  );
};

/**
 * The button ends at 15 + 50 = 65 from the left, and the box starts at a fifth of the window's
 * width, so the two stay apart from a width of 325 on. Both hang 80 below the top inset.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    left: 15,
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.brown,
  },
});
