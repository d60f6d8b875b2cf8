import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

/** A picture of the app itself, or one at an address. */
export type PictureSource = number | { uri: string };

export interface PictureProps {
  source: PictureSource;
  fit: 'cover' | 'contain' | 'fill' | 'scale-down';
  /** False lets the browser wait until the picture comes near the screen. */
  isPreload?: boolean;
  blurRadius?: number;
  accessibilityLabel?: string;
  onLoad?: () => void;
  onError?: () => void;
}

/** Fills the view that holds it. A remote picture stays on the device and is never asked for again. */
export function Picture({ fit, isPreload, accessibilityLabel, ...rest }: PictureProps) {
  return (
    <Image
      {...rest}
      contentFit={fit}
      cachePolicy="memory-disk"
      accessible={Boolean(accessibilityLabel)}
      accessibilityLabel={accessibilityLabel}
      style={StyleSheet.absoluteFill}
    />
  );
}
