import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** As long as a browser fades a dialog out. */
const FADES_FOR_MS = 250;

/** The second of two quick presses on a dialog is not meant for what lies behind it. */
export const Shield = () => <View style={styles.shield} />;

/** Stands for a dialog that has just closed, or for a screen whose place this one has taken. */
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
