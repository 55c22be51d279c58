/*
 * Keeps the state of one busy layer and draws it over the children, which show and hide it through
 * the context. Calls aren't counted: a second `showOverlay` replaces the first, and one
 * `hideOverlay` ends both.
 */
import { createContext, type PropsWithChildren, useContext, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { Text } from './Text';

/**
 * With `dontCloseOnTouch` the layer only loses its press handler. It still lies over the children.
 */
type OverlayState = { visible: boolean; overlayText: string; dontCloseOnTouch: boolean };

type OverlayHandle = {
  showOverlay: (text?: string, dontCloseOnTouch?: boolean) => void;
  hideOverlay: () => void;
  overlayText: string;
  dontCloseOnTouch: boolean;
};

/**
 * Stands in for both functions where no provider is above, so a call there does nothing instead of
 * throwing.
 */
const nothing = () => undefined;
const OverlayContext = createContext<OverlayHandle>({
  showOverlay: nothing,
  hideOverlay: nothing,
  overlayText: '',
  dontCloseOnTouch: false,
});

/** Covers the whole app while something takes its time. */
export const useOverlay = () => useContext(OverlayContext);

const start: OverlayState = { visible: false, overlayText: '', dontCloseOnTouch: false };

export const OverlayProvider = ({ children }: PropsWithChildren) => {
  const [{ visible, overlayText, dontCloseOnTouch }, setState] = useState(start);
  // Sets all three fields, so nothing lingers from an earlier call: `showOverlay()` after
  // `showOverlay('Wait', true)` shows no text and closes at a touch.
  const showOverlay = (text = '', stays = false) =>
    setState({ visible: true, overlayText: text, dontCloseOnTouch: stays });
  // Starts from the latest state, so a hide right after a show in the same handler takes effect.
  // The text and the flag stay until the next show.
  const hideOverlay = () => setState(now => ({ ...now, visible: false }));
  return (
    <OverlayContext.Provider value={{ showOverlay, hideOverlay, overlayText, dontCloseOnTouch }}>
      <View style={{ flex: 1 }}>
        {children}
        {visible && (
          <Pressable
            testID="busy-overlay"
            style={styles.layer}
            onPress={dontCloseOnTouch ? undefined : hideOverlay}
          >
            <ActivityIndicator size="large" color="#FFF" />
            {overlayText ? <Text style={styles.text}>{overlayText}</Text> : null}
          </Pressable>
        )}
      </View>
    </OverlayContext.Provider>
  );
};

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    backgroundColor: 'rgba(0,0,0,0.5)',
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { color: '#FFF', fontSize: 16, marginTop: 15, paddingHorizontal: 30, textAlign: 'center' },
});
