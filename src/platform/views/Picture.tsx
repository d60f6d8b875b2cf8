import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import { toHttps } from '../connections/toHttps';

/** A picture bundled with the app, or the address of a remote one. */
export type PictureSource = number | { uri: string };

export interface PictureProps {
  source: PictureSource;
  fit: 'cover' | 'contain' | 'fill' | 'scale-down';
  /** `false` lets browsers load the picture only when it is about to become visible. */
  isPreload?: boolean;
  /**
   * ID of what the picture shows. While it stays the same, the old picture stays until the one at a new address has
   * loaded. Without an ID, phones always do so, and browsers never.
   */
  recyclingKey?: string;
  /** "none" revalidates the picture with the server each time; browsers always follow the server's headers. */
  cache?: 'immutable' | 'none';
  priority?: 'low' | 'normal' | 'high';
  blurRadius?: number;
  accessibilityLabel?: string;
  onLoad?: () => void;
  onError?: () => void;
}

/** A picture that fills its parent view. By default, remote pictures are cached on the device for good. */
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
