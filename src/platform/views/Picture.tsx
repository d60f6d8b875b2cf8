import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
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
  /** Keeps the picture sharp while the user zooms in. */
  isZoomable?: boolean;
  accessibilityLabel?: string;
  onLoad?: () => void;
  onError?: () => void;
}

/** A picture that fills its parent view. By default, remote pictures are cached on the device for good. */
export function Picture(props: PictureProps) {
  const { source, fit, isPreload, cache = 'immutable', priority = 'high', isZoomable, ...rest } = props;
  const picture = (
    <Image
      {...rest}
      source={typeof source === 'object' ? { ...source, uri: toHttps(source.uri) } : source}
      contentFit={fit}
      cachePolicy={cache === 'immutable' ? 'memory-disk' : 'none'}
      priority={priority}
      accessible={Boolean(rest.accessibilityLabel)}
      style={StyleSheet.absoluteFill}
    />
  );
  return isZoomable ? <View style={styles.detailed}>{picture}</View> : picture;
}

/**
 * How many times larger than on the screen a zoomable picture is laid out. Phones reduce a picture to the size of its
 * view, so zooming in would only blur it. With a much larger value, Android could not draw the photos of some cameras.
 */
const DETAIL = 2;
/** Position of each edge of the enlarged view, relative to its frame. */
const OUTSIDE = `${-50 * (DETAIL - 1)}%` as const;

const styles = StyleSheet.create({
  detailed: {
    position: 'absolute',
    top: OUTSIDE,
    right: OUTSIDE,
    bottom: OUTSIDE,
    left: OUTSIDE,
    // Not on the picture itself: iPhones would reduce it to the scaled size.
    transform: [{ scale: 1 / DETAIL }],
  },
});
