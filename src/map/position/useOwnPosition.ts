import { useStore } from 'react-redux';
import type { Point } from '../../resources/utils/geometry';
import { useBusy, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import type { RootState, Step } from '../../store/types';
import type { MapCamera } from '../camera/createMapCamera';
import { isUntouched } from '../camera/view';
import { isFree } from '../occupation';
import { showMeInPanel } from '../presses';
import { setMapActiveTracking } from '../setters';
import { getOneTimeLocationV2, requestLocationPermissionV2 } from './ownFix';

const CLOSE = { latitudeDelta: 0.022, longitudeDelta: 0.022 };

const followMe = (): Step => (dispatch, getState) => {
  dispatch(showMeInPanel());
  dispatch(setMapActiveTracking('myLocation', getState().userReducer.data.id));
};

/** Locates the phone for the buttons beside the map, and moves the map there. */
export const useOwnPosition = (camera: MapCamera) => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const followed = () => store.getState().mapReducer.activeTracking;
  const isMapInUse = () => !isFree(store.getState());
  const isMounted = useMounted();
  const [checkingLocation, whileChecking] = useBusy();

  const locate = async (goTo: (place: Point) => void) => {
    const place = await whileChecking(dispatch(getOneTimeLocationV2())).catch(() => undefined);
    if (place && isMounted()) goTo(place);
  };

  /** Settles once the user has answered whether the phone may be located; the fix comes later. */
  const request = async (goTo: (place: Point) => void) => {
    if (await dispatch(requestLocationPermissionV2())) locate(goTo);
  };

  /** Moves the map only if it follows nobody else and is free: the fix may come late. */
  const centreOn = ({ latitude, longitude }: Point) => {
    const { type } = followed();
    if (isMapInUse() || (type && type !== 'myLocation')) return;
    if (isUntouched(store.getState().mapReducer.region))
      camera.moveToRegion({ latitude, longitude, ...CLOSE }, 300);
    else camera.move({ center: { latitude, longitude } }, 300);
  };

  const handleCenterPress = () => {
    const before = followed();
    const wasInUse = isMapInUse();
    return request(({ latitude, longitude }) => {
      // The user has turned to something else meanwhile.
      if (followed() !== before || isMapInUse() !== wasInUse) return;
      camera.moveToRegion({ latitude, longitude, ...CLOSE }, 300);
      dispatch(followMe());
    });
  };

  return {
    checkingLocation,
    request,
    centreOn,
    onRefresh: () => request(centreOn),
    handleCenterPress,
  };
};

export type OwnPositionControls = Pick<
  ReturnType<typeof useOwnPosition>,
  'checkingLocation' | 'onRefresh' | 'handleCenterPress'
>;
