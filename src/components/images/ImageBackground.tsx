import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture, type PictureSource } from '#/platform/views/Picture';
import { fits, type ResizeMode, toPictureSource } from './pictureSource';

interface ImageBackgroundProps {
  src?: string | PictureSource;
  style?: StyleProp<ViewStyle>;
  resizeMode?: ResizeMode;
  blur?: boolean;
  /** Whether the layer over a blurred picture is light or dark. */
  blurType?: keyof typeof veils;
  blurAmount?: number;
  children?: ReactNode;
}

export function ImageBackground({
  src,
  style,
  resizeMode = 'cover',
  blur = false,
  blurType = 'light',
  blurAmount = 20,
  children,
}: ImageBackgroundProps) {
  return (
    <View style={[styles.frame, style]}>
      {src && (
        <Picture source={toPictureSource(src)} fit={fits[resizeMode]} blurRadius={blur ? blurAmount : undefined} />
      )}
      {src && blur && <View style={[StyleSheet.absoluteFill, veils[blurType]]} />}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });

const veils = StyleSheet.create({
  light: { backgroundColor: 'rgba(255, 255, 255, 0.3)' },
  dark: { backgroundColor: 'rgba(0, 0, 0, 0.3)' },
});
