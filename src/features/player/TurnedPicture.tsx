import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

export interface Turning {
  mirror?: boolean;
  /** Clockwise rotation in degrees. */
  rotation?: number;
}

/**
 * Mirrors and rotates its content. At 90 degrees width and height are swapped, so that the content still fills the
 * parent.
 */
export function TurnedPicture({ mirror = false, rotation = 0, children }: Turning & { children: ReactNode }) {
  const [overhang, setOverhang] = useState(0);
  const isOnSide = Math.abs(rotation % 180) === 90;
  const turned = { transform: [{ scaleX: mirror ? -1 : 1 }, { rotate: `${rotation}deg` }] };
  const swapped = { left: overhang, right: overhang, top: -overhang, bottom: -overhang };
  return (
    <>
      {isOnSide && (
        // Measures the parent: the turned view itself has the swapped size.
        <View
          style={StyleSheet.absoluteFill}
          onLayout={({ nativeEvent: { layout } }) => setOverhang((layout.width - layout.height) / 2)}
        />
      )}
      <View style={[StyleSheet.absoluteFill, (mirror || rotation !== 0) && turned, isOnSide && swapped]}>
        {children}
      </View>
    </>
  );
}
