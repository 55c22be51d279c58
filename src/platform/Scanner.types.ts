import type { StyleProp, ViewStyle } from 'react-native';

/** "qr" and the bar codes that stand on parcels. */
export type CodeKind = 'qr' | 'code128' | 'code39' | 'code93';

export type ScannerProps = {
  kinds: CodeKind[];
  /** Without the permission nothing is filmed. */
  mayFilm: boolean;
  /** False while codes are to be ignored. */
  isActive: boolean;
  torch?: boolean;
  /** Called with the first code. The scanner then reads nothing until `isActive` has been false. */
  onRead: (text: string, kind: CodeKind) => void;
  style?: StyleProp<ViewStyle>;
};

/** What the back camera sees, with the codes in it read. Draws nothing on a phone that may not film. */
export type ScannerView = (props: ScannerProps) => React.ReactNode;
