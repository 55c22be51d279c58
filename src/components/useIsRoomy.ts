import { useWindowDimensions } from 'react-native';

/** False on a low screen, where the keyboard leaves room for little besides the field in use. */
export const useIsRoomy = () => useWindowDimensions().height >= 700;
