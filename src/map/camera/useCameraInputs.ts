/*
 * Gathers in one object what the camera steps decide on: values from the store, the compass
 * heading and the parameters of the current route.
 */
import { useRoute } from '@react-navigation/native';
import { shallowEqual } from 'react-redux';
import type { Point } from '../../resources/utils/calculateCourse';
import { useAppSelector } from '../../store/hooks';
import { useCompassHeading } from '../screen/useCompass';
import { readInputs } from './readInputs';
import type { CameraInputs } from './records';

type RouteParams = { fitToCoordinates?: Point[]; geofenceForRedirect?: Point[] };

export const useCameraInputs = (): CameraInputs => {
  // With shallowEqual, a new object with the same field values causes no new render.
  const stored = useAppSelector(readInputs, shallowEqual);
  const compassHeading = useCompassHeading();
  const params = useRoute().params as RouteParams | undefined;
  const { fitToCoordinates, geofenceForRedirect } = params ?? {};
  return { ...stored, compassHeading, fitToCoordinates, geofenceForRedirect };
};
