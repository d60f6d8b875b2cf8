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

/** The transform that moves the video from the full page into the small box, which is `getReactRatio()` high. */
function shrinking(page: Size, resolution: Size | undefined): Away {
  const { width, height } = resolution?.width && resolution.height ? resolution : UPRIGHT;
  const pictureHeightIn = (boxHeight: number) => Math.min(boxHeight, (page.width * height) / width);
  return {
    translateY: (getReactRatio() - page.height) / 2,
    scale: pictureHeightIn(getReactRatio()) / pictureHeightIn(page.height),
  };
}

/**
 * Shrinks the video above a sheet. The animation uses transforms only; the small layout is applied afterwards, so that
 * controls have their normal size.
 */
export function VideoBox({ page, resolution, isShrunken, isFull, children }: VideoBoxProps) {
  const { left, right, bottom } = useSafeAreaInsets();
  const [isSmall, setIsSmall] = useState(false);
  if (isSmall && !isShrunken) setIsSmall(false);
  const sheetSpace = isSmall ? page.height - getReactRatio() : 0;
  return (
    <Transition
      {...SHRINK}
      startsInPlace
      isThere={!isShrunken}
      away={isSmall || isFull ? {} : shrinking(page, resolution)}
      onEnd={() => setIsSmall(isShrunken)}
      style={[StyleSheet.absoluteFill, isFull ? { left, right, bottom } : { bottom: sheetSpace }]}
    >
      {children}
    </Transition>
  );
}
