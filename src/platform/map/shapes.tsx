export { Circle, Polygon, Polyline } from 'react-native-maps';
