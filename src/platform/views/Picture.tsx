import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import { toHttps } from '../connections/toHttps';

/** A picture of the app itself, or one at an address. */
export type PictureSource = number | { uri: string };

export interface PictureProps {
  source: PictureSource;
  fit: 'cover' | 'contain' | 'fill' | 'scale-down';
  /** False lets the browser wait until the picture comes near the screen. */
  isPreload?: boolean;
  /** "none" asks the server each time; browsers do as the server says. */
  cache?: 'immutable' | 'none';
  priority?: 'low' | 'normal' | 'high';
  blurRadius?: number;
  accessibilityLabel?: string;
  onLoad?: () => void;
  onError?: () => void;
}

/** Fills the view that holds it. A remote picture stays on the device and is not asked for again. */
export function Picture({
  source,
  fit,
  isPreload,
  cache = 'immutable',
  priority = 'high',
  accessibilityLabel,
  ...rest
}: PictureProps) {
  return (
    <Image
      {...rest}
      source={typeof source === 'object' ? { ...source, uri: toHttps(source.uri) } : source}
      contentFit={fit}
      cachePolicy={cache === 'immutable' ? 'memory-disk' : 'none'}
      priority={priority}
      accessible={Boolean(accessibilityLabel)}
      accessibilityLabel={accessibilityLabel}
      style={StyleSheet.absoluteFill}
    />
  );
}
