import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Video, type VideoEvents, type VideoHandle } from '#/platform/media/Video';
import { getPlayMediaType } from './playAddress';
import { useIsSilenced } from './SoundLayer';
import { TurnedPicture } from './TurnedPicture';

export interface VodViewHandle {
  /** Plays on from there. */
  seek(seconds: number): void;
  /** `pause` and `resume` hold until the source or the property `paused` changes. */
  pause(): void;
  resume(): void;
  /** Both free the decoder, until the video is to play or `createVideoWidget` is called. */
  stop(): void;
  destroy(): void;
  createVideoWidget(): void;
  /** Loads the address again and goes on at the same position. */
  reload(): void;
  /** Plays from 0, whatever the start time. */
  restart(): void;
}

export interface VodSource {
  url?: string;
  /** Seconds. */
  startTime?: number;
  /** If false, a new source stops at its first frame until it is told to play. */
  autoPlay?: boolean;
}

/** The full player takes these too and passes them on. */
export interface PictureProps {
  /** 1 a file, 2 an HLS playlist; otherwise the address tells. */
  mediaType?: number;
  mirror?: boolean;
  /** Degrees, clockwise. */
  rotation?: number;
  /** Browsers only: the bitrate of an HLS playlist, counted from the lowest. -1 adapts to the network. */
  bitrateIndex?: number;
  /** How many megabytes are loaded ahead, and how many before it first plays. Give both, or the system decides. */
  maxBufferSize?: number;
  maxPreloadSize?: number;
}

export interface VodViewProps extends PictureProps, VideoEvents {
  ref?: Ref<VodViewHandle>;
  source: VodSource;
  /** The source is loaded all the same, so that it can start at once. */
  paused?: boolean;
  rate?: number;
  /** 0 fills the view and crops the picture, 1 shows the whole picture. */
  renderMode?: 0 | 1;
  mute?: boolean;
  loop?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The systems' players limit their buffer in seconds. A 720p film has about 1.3 megabits a second. */
const SECONDS_PER_MEGABYTE = 6;

/**
 * A video without controls; all players of the app are built on it. It plays its source from the start time, unless the
 * owner's last word was to pause. It frees its decoder when it is told to or the video fails, and loads the video again
 * where it was as soon as that is to play.
 */
export function TencentVodPlayerView({
  ref,
  source: { url = '', startTime = 0, autoPlay = true },
  paused = false,
  rate = 1,
  mediaType,
  mirror,
  rotation,
  bitrateIndex,
  maxBufferSize,
  maxPreloadSize,
  renderMode = 1,
  mute = false,
  loop = false,
  style,
  ...on
}: VodViewProps) {
  const video = useRef<VideoHandle>(null);
  const isSilenced = useIsSilenced();
  const [hasBegun, setBegun] = useState(false);
  const [reloads, setReloads] = useState(0);

  const given = { url, startTime, paused };
  const atStart = { given, position: startTime, isPaused: paused || !autoPlay, isFreed: false };
  const [state, setState] = useState(atStart);
  const set = (change: Partial<typeof state>) => setState((now) => ({ ...now, ...change }));
  if (state.given.url !== url || state.given.startTime !== startTime) setState(atStart);
  else if (state.given.paused !== paused) set({ given, isPaused: paused, isFreed: state.isFreed && paused });

  const free = () => set({ isFreed: true });
  const load = () => set({ isFreed: false });
  function seek(seconds: number) {
    set({ position: seconds, isFreed: false });
    video.current?.seek(seconds);
    video.current?.play();
  }
  function resume() {
    set({ isPaused: false, isFreed: false });
    video.current?.play();
  }
  useImperativeHandle(ref, () => ({
    seek,
    pause() {
      set({ isPaused: true });
      video.current?.pause();
    },
    resume,
    stop: free,
    destroy: free,
    createVideoWidget: load,
    reload() {
      load();
      setReloads((count) => count + 1);
    },
    restart() {
      seek(0);
      resume();
    },
  }));

  const megabytesAhead = hasBegun ? maxBufferSize : maxPreloadSize;
  return (
    <View style={[styles.view, style]}>
      {url !== '' && !state.isFreed && (
        <TurnedPicture mirror={mirror} rotation={rotation}>
          <Video
            {...on}
            key={`${startTime} ${reloads}`}
            ref={video}
            url={url}
            isHls={(mediaType || getPlayMediaType(url)) === 2 || url.includes('.m3u8')}
            startTime={state.position}
            paused={state.isPaused || isSilenced}
            rate={rate}
            muted={mute}
            loop={loop}
            fit={renderMode === 0 ? 'cover' : 'contain'}
            bufferAhead={megabytesAhead && megabytesAhead * SECONDS_PER_MEGABYTE}
            bitrateIndex={bitrateIndex}
            onVodPlayBegin={() => {
              setBegun(true);
              on.onVodPlayBegin?.();
            }}
            onVodPlayProgress={(event) => {
              set({ position: event.progress });
              on.onVodPlayProgress?.(event);
            }}
            onVodPlayError={(event) => {
              free();
              on.onVodPlayError?.(event);
            }}
          />
        </TurnedPicture>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ view: { overflow: 'hidden', pointerEvents: 'none' } });
