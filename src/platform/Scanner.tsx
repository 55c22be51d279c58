/*
 * Shows the camera and sends what it reads through `useOneCode`. While `isActive` is false the
 * camera is set inactive and has no handler; without permission it is not mounted.
 */
import { CameraView } from 'expo-camera';
import type { ScannerView } from './Scanner.types';
import { useOneCode } from './useOneCode';

export const Scanner: ScannerView = props => {
  const { kinds, mayFilm, isActive, torch, style } = props;
  const read = useOneCode(props);
  return (
    mayFilm && (
      <CameraView
        style={style}
        active={isActive}
        enableTorch={torch}
        barcodeScannerSettings={{ barcodeTypes: kinds }}
        onBarcodeScanned={isActive ? read : undefined}
      />
    )
  );
};
