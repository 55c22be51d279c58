import type { BarcodeScanningResult } from 'expo-camera';
import { useEffect, useRef } from 'react';
import type { CodeKind, ScannerProps } from './Scanner.types';

type Code = Pick<BarcodeScanningResult, 'type' | 'data'>;

/** A camera tells of several codes, or of one several times, before its owner can say "enough". */
export const useOneCode = ({ isActive, onRead }: ScannerProps) => {
  const isWaiting = useRef(false);
  useEffect(() => {
    isWaiting.current = isActive;
  }, [isActive]);

  return ({ type, data }: Code) => {
    if (!isWaiting.current || !data) return;
    isWaiting.current = false;
    onRead(data, type as CodeKind);
  };
};
