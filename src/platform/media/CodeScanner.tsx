import { CameraView } from 'expo-camera';
import { StyleSheet } from 'react-native';

export interface CodeScannerProps {
  /** Called with the text of each code seen, several times for one that stays in view. */
  onRead: (text: string) => void;
}

/** The back camera's picture, filling its parent, and the QR codes in it. */
export function CodeScanner({ onRead }: CodeScannerProps) {
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      facing="back"
      flash="auto"
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={({ data }) => onRead(data)}
    />
  );
}
