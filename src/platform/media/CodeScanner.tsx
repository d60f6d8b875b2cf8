import { CameraView } from 'expo-camera';
import { StyleSheet } from 'react-native';

export interface CodeScannerProps {
  /** Called with the text of each QR code; repeatedly while the code stays in view. */
  onRead: (text: string) => void;
}

/** Shows the back camera and scans for QR codes; fills its parent view. */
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
