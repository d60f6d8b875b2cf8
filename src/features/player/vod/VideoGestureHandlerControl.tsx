import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { brightness, volume } from '#/platform/device/brightnessAndVolume';
import { useAppState } from '#/platform/lifecycle/appState';
import { reportError } from '#/platform/reportError';
import type { Drag } from '#/platform/views/DragArea';
import type { Size } from '#/utils/hooks/useSize';
import { type TapHandlers, TapLayer } from '../controls/TapLayer';
import { type GestureKind, onSlidingSetting, readDrag } from './gestures';
import { type ShownLevel, VideoVerticalProgress } from './VideoVerticalProgress';

interface GestureControlProps extends TapHandlers {
  size: Size;
  isFull: boolean;
  position: number;
  /** Duration of the video; drags do nothing until it is known. */
  duration: number;
  /** Called with the position during a seek, and without one when the user has cancelled it. */
  onSlide: (seconds?: number) => void;
  onSeek: (seconds: number) => void;
}

interface Gesture {
  kind: GestureKind;
  /** The drag's position when its purpose was recognised. */
  origin: Drag;
  /** Position, brightness or volume at the start of the gesture; undefined until the device has reported it. */
  initial?: number;
}

const levels = { brightness, volume };

/**
 * Handles taps on the video, and drags: horizontal ones seek, vertical ones change the brightness (left half) or the
 * volume (right half). The brightness lasts until the screen or the app is left.
 */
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
  const isInFront = useIsFocused();
  const isActive = useAppState() === 'active';

  useEffect(() => {
    if (isInFront && isActive) return () => void brightness.restore().catch(reportError);
  }, [isInFront, isActive]);

  function begin(drag: Drag) {
    const kind = readDrag(drag, size)?.kind;
    if (!kind || !duration) return;
    const started: Gesture = { kind, origin: drag, initial: kind === 'progress' ? position : undefined };
    gesture.current = started;
    if (kind === 'progress') return onSlide(position);
    levels[kind]
      .get()
      .then((value) => {
        started.initial = value;
        // The drag may have ended while the device answered.
        if (gesture.current === started) setLevel({ kind, value });
      })
      .catch(reportError);
  }

  /** The value set by a drag; undefined until `initial` is known, outside of the video, and in another direction. */
  function valueAt(drag: Drag, { kind, origin, initial }: Gesture) {
    const asked = readDrag({ ...drag, dx: drag.dx - origin.dx, dy: drag.dy - origin.dy }, size);
    if (initial === undefined || asked?.kind !== kind) return undefined;
    return onSlidingSetting(initial, asked.share, kind === 'progress' ? duration : 1);
  }

  function move(drag: Drag) {
    if (!gesture.current) return begin(drag);
    const { kind } = gesture.current;
    const value = valueAt(drag, gesture.current);
    if (value === undefined) return;
    if (kind === 'progress') return onSlide(value);
    setLevel({ kind, value });
    levels[kind].set(value).catch(reportError);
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
      <TapLayer {...taps} onMove={move} onEnd={end} />
      {level && <VideoVerticalProgress {...level} isFull={isFull} />}
    </>
  );
}
