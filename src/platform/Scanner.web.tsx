import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { Asset } from 'expo-asset';
import { CameraView, scanFromURLAsync } from 'expo-camera';
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { showAlert } from './alert.web';
import { chooseFiles } from './chooseFiles.web';
import { pageWords } from './pageLanguage.web';
import type { ScannerView } from './Scanner.types';
import { useOneCode } from './useOneCode';

/** Few browsers read codes themselves, so the app brings a reader. */
const reader = Asset.fromModule(require('zxing-wasm/reader/zxing_reader.wasm')).uri;
const prepare = () =>
  import('barcode-detector').then(
    ({ setZXingModuleOverrides }) => setZXingModuleOverrides({ locateFile: () => reader }),
    // Without a signal the reader's code may not come. The next use asks for it again.
    () => undefined,
  );

/** Computers often have no camera, or one that sees its user: a picture of the code does as well. */
export const Scanner: ScannerView = props => {
  const { kinds, mayFilm, isActive, torch, style } = props;
  const read = useOneCode(props);
  useEffect(() => {
    prepare();
  }, []);

  const readPicture = async () => {
    const [file] = await chooseFiles({ accept: 'image/*' });
    if (!file) return;
    await prepare();
    const address = URL.createObjectURL(file);
    const [code] = await scanFromURLAsync(address, kinds).catch(() => []);
    URL.revokeObjectURL(address);
    if (code) read(code);
    else showAlert(pageWords().noCode, pageWords().clearCode);
  };

  return (
    <View style={[styles.window, style]}>
      {mayFilm && (
        <CameraView
          style={StyleSheet.absoluteFill}
          enableTorch={torch}
          barcodeScannerSettings={{ barcodeTypes: kinds }}
          onBarcodeScanned={isActive ? read : undefined}
        />
      )}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={pageWords().pictureOfCode}
        style={styles.pictures}
        onPress={readPicture}
      >
        <MaterialCommunityIcons name="image-search-outline" size={24} color="#fff" />
      </Pressable>
    </View>
  );
};

const styles = StyleSheet.create({
  window: { backgroundColor: '#000', overflow: 'hidden' },
  pictures: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#312b29',
  },
});
