import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type Away, Transition } from '#/platform/views/Transition';
import { windowHeight } from '#/theme';
import { getReactRatio } from '#/utils/app/screen';
import type { Size } from '#/utils/hooks/useSize';

const SHRINK = { duration: 200, curve: [0.42, 0, 0.58, 1] } as const;
const UPRIGHT = { width: 9, height: 16 };

/** The height available for a sheet below the shrunken video. */
export const useSheetHeight = () => windowHeight - useSafeAreaInsets().top - getReactRatio();

interface VideoBoxProps {
  page: Size;
  /** Size of the video; until it is known, the video counts as portrait. */
  resolution: Size | undefined;
  /** Shrinks the video to the top of the page, above a sheet. */
  isShrunken: boolean;
  isFull: boolean;
  children: ReactNode;
}

/** The transform that moves the video from the full page into the small box at its top. */
function shrinking(page: Size, resolution: Size | undefined): Away {
  const { width, height } = resolution?.width && resolution.height ? resolution : UPRIGHT;
  const smallHeight = getReactRatio();
  const pictureHeightIn = (boxHeight: number) => Math.min(boxHeight, (page.width * height) / width);
  return {
    translateY: (smallHeight - page.height) / 2,
    scale: pictureHeightIn(smallHeight) / pictureHeightIn(page.height),
  };
}

/**
 * Shrinks the video above a sheet. The large layout is scaled down to the place of the small one, which then replaces
 * it, so that controls have their normal size. When the sheet closes, the scaled layout returns first, and then grows.
 */
export function VideoBox({ page, resolution, isShrunken, isFull, children }: VideoBoxProps) {
  const { left, right, bottom } = useSafeAreaInsets();
  const [isSmall, setIsSmall] = useState(false);
  // Not in an effect: the animation has to begin with the scaled layout.
  if (isSmall && !isShrunken) setIsSmall(false);
  const sheetSpace = isSmall ? page.height - getReactRatio() : 0;
  // Only the large layout is scaled, and not in full screen, where a daily task may open the comments.
  const away = isSmall || isFull ? {} : shrinking(page, resolution);
  return (
    <Transition
      {...SHRINK}
      startsInPlace
      isThere={!isShrunken}
      away={away}
      onEnd={() => setIsSmall(isShrunken)}
      style={[StyleSheet.absoluteFill, isFull ? { left, right, bottom } : { bottom: sheetSpace }]}
    >
      {children}
    </Transition>
  );
}
