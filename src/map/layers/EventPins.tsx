import { View } from 'react-native';
import { setGeofencePin, setOldBarking } from '../../devices/setters';
import { Marker, useMarkerPicture } from '../../platform/map';
import { colors } from '../../resources/colors';
import { images } from '../../resources/images';
import { useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { BarkPulse } from '../markers/headMotion';

const SHOWN_MS = 5000;
const ORDER = 1000;

/** Takes a pin off the map after a while. Each new place has the whole time again. */
const useVanishing = (place: unknown, set: typeof setOldBarking | typeof setGeofencePin) => {
  const dispatch = useAppDispatch();
  useOnChange(place, () => {
    const timer = setTimeout(() => dispatch(set(false)), SHOWN_MS);
    return () => clearTimeout(timer);
  });
};

const bark = { width: 50, height: 50 };

/** Shows where a dog barked, after a press on the notification about it. */
export const OldBarking = () => {
  const place = useAppSelector(({ devicesReducer }) => devicesReducer.oldBarking);
  const { onLoad, ...picture } = useMarkerPicture('', true);
  useVanishing(place, setOldBarking);
  return (
    place && (
      <Marker coordinate={place} zIndex={ORDER} {...picture}>
        <View style={bark} onLayout={onLoad}>
          <BarkPulse size={5} />
        </View>
      </Marker>
    )
  );
};

const PIN = 44;

/** Marks where something happened that the user was told of, other than barking. */
export const GeofencePin = () => {
  const place = useAppSelector(({ devicesReducer }) => devicesReducer.geofencePin);
  const { onLoad, ...picture } = useMarkerPicture('');
  useVanishing(place, setGeofencePin);
  return (
    place && (
      <Marker
        coordinate={place}
        zIndex={ORDER}
        anchor={{ x: 0.5, y: 1 }}
        centerOffset={{ x: 0, y: -PIN / 2 }}
        {...picture}
      >
        <View onLayout={onLoad}>
          <images.Pin width={PIN} height={PIN} color={colors.red} />
        </View>
      </Marker>
    )
  );
};
