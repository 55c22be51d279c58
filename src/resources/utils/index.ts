import { colors as palette } from '../colors';

export { calculateCourse, type Point } from './calculateCourse';
export { distance } from './distance';
export { getBatteryPercentage } from './getBatteryPercentage';
export { hexToRgba } from './hexToRgba';
export { useBoolState, useChgState, useConstant, useFn, useMounted } from './hooks';
export { interpolateAnimationTime } from './interpolateAnimationTime';
export { isNumeric } from './isNumeric';
export { languageObject, removeLanguageFromPathname } from './languages';
export {
  getCenterOfPolygon,
  getMaxLongitude,
  getMinLongitude,
  getPolygonCenter,
} from './polygonCenter';
export { toWords } from './toWords';
export { transformToDisplay } from './transformToDisplay';

const { lightBlue: _, ...shared } = palette;

/** The palette of the splash and the watch screens. */
export const colors = { bg: '#f4f4f4', ...shared };
