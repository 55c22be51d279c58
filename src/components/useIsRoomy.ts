import { useWindowDimensions } from 'react-native';

/** On a lower screen the keyboard leaves room for little besides the field in use. */
export const useIsRoomy = () => useWindowDimensions().height >= 700;
