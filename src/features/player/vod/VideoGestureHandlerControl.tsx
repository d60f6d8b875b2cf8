import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Drag, useDrag } from '#/components';
import { ignoreError } from '#/platform/ignoreError';
import { brightness, volume } from '#/platform/device/brightnessAndVolume';
import { keepsDrags } from '#/platform/views/touch';
import { TAP_DISTANCE, type TapHandlers, useTaps } from '../controls/useTaps';
import { type GestureKind, onSlidingSetting, readDrag, type Size } from './gestures';
import { type ShownLevel, VideoVerticalProgress } from './VideoVerticalProgress';

interface GestureControlProps extends TapHandlers {
  size: Size;
  isFull: boolean;
  position: number;
  /** While it is 0 there are taps only. */
  duration: number;
  /** Without a time, the slide has been given up. */
  onSlide: (seconds?: number) => void;
  onSeek: (seconds: number) => void;
}

interface Gesture {
  kind: GestureKind;
  /** The drag when it was recognised; lengths count from there. */
  origin: Drag;
  /** The position or level before it, once the device has told. */
  prev?: number;
}

const levels = { brightness, volume };

/** Takes the touches on the picture: taps, drags sideways that seek, and drags up and down for light and sound. */
export function VideoGestureHandlerControl({
  size,
  isFull,
  position,
  duration,
  onSlide,
  onSeek,
  ...taps
}: GestureControlProps) {
  const tap = useTaps(taps);
  const gesture = useRef<Gesture>(undefined);
  const [level, setLevel] = useState<ShownLevel>();

  function begin(drag: Drag) {
    const kind = readDrag(drag, size)?.kind;
    if (!kind || !duration) return;
    const begun: Gesture = { kind, origin: drag, prev: kind === 'progress' ? position : undefined };
    gesture.current = begun;
    if (kind === 'progress') return onSlide(position);
    levels[kind]
      .get()
      .then((value) => {
        begun.prev = value;
        if (gesture.current === begun) setLevel({ kind, value });
      })
      .catch(ignoreError);
  }

  /** Nothing while the finger has left the picture or the way in which it began. */
  function valueAt(drag: Drag, { kind, origin, prev }: Gesture) {
    const asked = readDrag({ ...drag, dx: drag.dx - origin.dx, dy: drag.dy - origin.dy }, size);
    if (prev === undefined || asked?.kind !== kind) return undefined;
    return onSlidingSetting(prev, asked.share, kind === 'progress' ? duration : 1);
  }

  function move(drag: Drag) {
    if (!gesture.current) return begin(drag);
    const { kind } = gesture.current;
    const value = valueAt(drag, gesture.current);
    if (value === undefined) return;
    if (kind === 'progress') return onSlide(value);
    setLevel({ kind, value });
    levels[kind].set(value).catch(ignoreError);
  }

  function end(drag?: Drag) {
    const ended = gesture.current;
    gesture.current = undefined;
    setLevel(undefined);
    if (ended?.kind !== 'progress') return;
    const target = drag && valueAt(drag, ended);
    if (target === undefined) onSlide();
    else onSeek(target);
  }

  const touches = useDrag({
    minDistance: TAP_DISTANCE,
    onMove: move,
    onRelease: (drag, hasMoved) => (hasMoved ? end(drag) : tap(drag)),
    onCancel: end,
  });

  return (
    <>
      <View
        {...touches}
        accessible
        role="button"
        aria-label="視頻畫面"
        onAccessibilityTap={taps.onTap}
        style={[StyleSheet.absoluteFill, keepsDrags]}
      />
      {level && <VideoVerticalProgress {...level} isFull={isFull} />}
    </>
  );
}
