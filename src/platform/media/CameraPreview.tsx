import { CameraView } from 'expo-camera';
import { StyleSheet } from 'react-native';
import type { PushProperties } from './pusher';

export interface CameraPreviewProps {
  isFront: boolean;
  properties: PushProperties;
}

/** The plain picture: on phones, beauty and filters are the work of a streaming SDK. */
export function CameraPreview({ isFront, properties }: CameraPreviewProps) {
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      facing={isFront ? 'front' : 'back'}
      enableTorch={properties.turnOnFlashLight && !isFront}
    />
  );
}
