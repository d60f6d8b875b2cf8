import { useRef, useState } from 'react';
import { ignoreError } from '#/platform/ignoreError';
import { brightness, volume } from '#/platform/device/brightnessAndVolume';
import type { Drag } from '#/platform/views/DragArea';
import { TapLayer, type TapLayerProps } from '../controls/TapLayer';
import { type GestureKind, onSlidingSetting, readDrag, type Size } from './gestures';
import { type ShownLevel, VideoVerticalProgress } from './VideoVerticalProgress';

interface GestureControlProps extends Pick<TapLayerProps, 'onTap' | 'onDoubleTap'> {
  size: Size;
  isFull: boolean;
  position: number;
  /** Until it is known there are no drags. */
  duration: number;
  /** Called without a time when the user has given up seeking. */
  onSlide: (seconds?: number) => void;
  onSeek: (seconds: number) => void;
}

interface Gesture {
  kind: GestureKind;
  /** The drag at the moment when its kind was recognised. */
  origin: Drag;
  /** The position, brightness or volume at that moment. The last two are read from the device first. */
  prev?: number;
}

const levels = { brightness, volume };

/** Taps on the video, and drags: sideways to seek, up and down for brightness (left half) or volume (right half). */
export function VideoGestureHandlerControl({
  size,
  isFull,
  position,
  duration,
  onSlide,
  onSeek,
  ...taps
}: GestureControlProps) {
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

  /** Undefined while the finger is outside the video or has changed its direction. */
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

  return (
    <>
      <TapLayer {...taps} onDrag={move} onDragEnd={end} />
      {level && <VideoVerticalProgress {...level} isFull={isFull} />}
    </>
  );
}
