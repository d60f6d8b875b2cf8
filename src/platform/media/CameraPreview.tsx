import { CameraView } from 'expo-camera';
import { StyleSheet } from 'react-native';
import type { PushProperties } from './pusher';

export interface CameraPreviewProps {
  isFront: boolean;
  properties: PushProperties;
}

/** Shows the camera without effects: on phones, beauty and colour filters need a streaming SDK. */
export function CameraPreview({ isFront, properties }: CameraPreviewProps) {
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      facing={isFront ? 'front' : 'back'}
      enableTorch={properties.turnOnFlashLight && !isFront}
    />
  );
}
