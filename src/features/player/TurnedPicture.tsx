import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

interface TurnedPictureProps {
  mirror?: boolean;
  /** Degrees, clockwise. */
  rotation?: number;
  children: ReactNode;
}

/** Fills its parent. On its side it takes the parent's height for its width, so that it still does. */
export function TurnedPicture({ mirror = false, rotation = 0, children }: TurnedPictureProps) {
  const [overhang, setOverhang] = useState(0);
  const isOnSide = Math.abs(rotation % 180) === 90;
  const turned = { transform: [{ scaleX: mirror ? -1 : 1 }, { rotate: `${rotation}deg` }] };
  const swapped = { left: overhang, right: overhang, top: -overhang, bottom: -overhang };
  return (
    <>
      {isOnSide && (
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
