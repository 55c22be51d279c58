/*
 * Puts a marker's children into an element that the surrounding map's marker layer places. One
 * layout effect registers the element and keeps what it gets back; another uses that to move it. A
 * press goes to the map first, which may centre on the marker, and then to the app.
 */
import { type KeyboardEvent, type SyntheticEvent, useLayoutEffect, useRef } from 'react';
import { useBrowserMap } from './browser/BrowserMapContext';
import type { MarkerProps } from './map.types';

const middle = { x: 0.5, y: 0.5 };

export const Marker = (props: MarkerProps) => {
  const {
    coordinate,
    glide,
    isSteady,
    anchor = middle,
    zIndex,
    opacity,
    onPress,
    children,
  } = props;
  // Compared as plain numbers below, so a new coordinate object with the same values moves
  // nothing.
  const { latitude, longitude } = coordinate;
  const { x, y } = anchor;
  const map = useBrowserMap();
  const element = useRef<HTMLDivElement>(null);
  const place = useRef<ReturnType<typeof map.markers.add>>(null);

  // Has to stand before the next effect, which at mount needs the place that is noted here.
  useLayoutEffect(() => {
    const added = map.markers.add(element.current as HTMLDivElement);
    place.current = added;
    return added.remove;
  }, [map]);
  useLayoutEffect(
    () => place.current?.move({ latitude, longitude }, { x, y }, glide, isSteady),
    [latitude, longitude, x, y, glide, isSteady],
  );

  const press = (event: SyntheticEvent) => {
    map.pressMarker(coordinate);
    onPress?.({
      nativeEvent: { coordinate },
      stopPropagation: () => event.stopPropagation(),
    });
  };

  const button = onPress && {
    role: 'button',
    tabIndex: 0,
    'aria-label': props.accessibilityLabel,
    onClick: press,
    // A div with the role of a button gets no click from the Enter key by itself.
    onKeyDown: (event: KeyboardEvent) => event.key === 'Enter' && press(event),
  };

  return (
    <div
      ref={element}
      {...button}
      style={{
        position: 'absolute',
        pointerEvents: onPress ? 'auto' : 'none',
        cursor: 'pointer',
        zIndex,
        opacity,
      }}
    >
      {children}
    </div>
  );
};
