import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** How long a browser fades a dialog out. */
const FADES_FOR_MS = 250;

/**
 * Takes the second of two quick presses on a dialog, which is not meant for what lies behind it.
 */
export const Shield = () => <View style={styles.shield} />;

/** Takes presses for a moment after a dialog has closed or another screen has come. */
export const ClosingShade = () => {
  const [isClosing, setClosing] = useState(true);
  useEffect(() => {
    const timer = setTimeout(setClosing, FADES_FOR_MS, false);
    return () => clearTimeout(timer);
  }, []);
  return isClosing && <Shield />;
};

const styles = StyleSheet.create({
  shield: { ...StyleSheet.absoluteFill, pointerEvents: 'auto' },
});
