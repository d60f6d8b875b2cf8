import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image } from '#/components';
import { Video, type VideoEvents, type VideoHandle } from '#/platform/media/Video';
import { useAppSelector } from '#/store/store';
import { getPlayMediaType } from './playAddress';
import { useIsSilenced } from './SoundLayer';

export interface VodViewHandle {
  /** Continues playing at this position. */
  seek(seconds: number): void;
  /** `pause` and `resume` are valid until the source or the `paused` prop changes. */
  pause(): void;
  resume(): void;
  /** Releases the decoder until the video has to play. */
  destroy(): void;
}

export interface VodSource {
  url?: string;
  /** Start position in seconds. */
  startTime?: number;
}

interface VodViewProps extends VideoEvents {
  ref?: Ref<VodViewHandle>;
  source: VodSource;
  /** Picture shown until the video plays, with the same scaling. */
  poster?: string;
  /** Pauses the video; the source is loaded nevertheless, so that it can start at once. */
  paused?: boolean;
  rate?: number;
  /** 0 fills the view and crops the video, 1 shows the whole video. */
  renderMode?: 0 | 1;
  mute?: boolean;
  loop?: boolean;
  /** Megabytes to load ahead, and megabytes needed before the video starts. The system decides unless both are set. */
  maxBufferSize?: number;
  maxPreloadSize?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * Converts buffer sizes, as the systems' players measure them in seconds. A 720p film has about 1.3 megabits per
 * second.
 */
const SECONDS_PER_MEGABYTE = 6;

/**
 * A video without controls, on which all players of the app are based. A new source plays from the start time, unless
 * the owner has paused it. The decoder is released on request and after an error; the video then reloads at the same
 * position when it has to play again. No video plays while the app is about to restart itself.
 */
export function TencentVodPlayerView({
  ref,
  source: { url = '', startTime = 0 },
  poster,
  paused = false,
  rate = 1,
  renderMode = 1,
  mute = false,
  loop = false,
  maxBufferSize,
  maxPreloadSize,
  style,
  ...on
}: VodViewProps) {
  const video = useRef<VideoHandle>(null);
  const isSilenced = useIsSilenced();
  const isAboutToRestart = useAppSelector(({ mainReducer }) => mainReducer.appBackgroundStatus);

  const given = { url, startTime, paused };
  const atStart = { given, position: startTime, isPaused: paused, isFreed: false, hasBegun: false };
  const [state, setState] = useState(atStart);
  const set = (change: Partial<typeof state>) => setState((now) => ({ ...now, ...change }));
  if (state.given.url !== url || state.given.startTime !== startTime) setState(atStart);
  else if (state.given.paused !== paused) set({ given, isPaused: paused, isFreed: state.isFreed && paused });

  const destroy = () => set({ isFreed: true });
  useImperativeHandle(ref, () => ({
    seek(seconds) {
      set({ position: seconds, isFreed: false });
      video.current?.seek(seconds);
      video.current?.play();
    },
    pause() {
      set({ isPaused: true });
      video.current?.pause();
    },
    resume() {
      set({ isPaused: false, isFreed: false });
      video.current?.play();
    },
    destroy,
  }));

  const megabytesAhead = state.hasBegun ? maxBufferSize : maxPreloadSize;
  const resizeMode = renderMode === 0 ? 'cover' : 'contain';
  return (
    <View style={[styles.view, style]}>
      {poster && !state.hasBegun ? (
        <Image src={poster} resizeMode={resizeMode} backgroundColor="#000" style={StyleSheet.absoluteFill} />
      ) : null}
      {url !== '' && !state.isFreed && !isAboutToRestart && (
        <Video
          {...on}
          key={startTime}
          ref={video}
          url={url}
          isHls={getPlayMediaType(url) === 2 || url.includes('.m3u8')}
          startTime={state.position}
          paused={state.isPaused || isSilenced}
          rate={rate}
          muted={mute}
          loop={loop}
          fit={resizeMode}
          bufferAhead={megabytesAhead && megabytesAhead * SECONDS_PER_MEGABYTE}
          onVodPlayProgress={(event) => {
            set({ position: event.progress, hasBegun: true });
            on.onVodPlayProgress?.(event);
          }}
          onVodPlayError={(event) => {
            destroy();
            on.onVodPlayError?.(event);
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ view: { overflow: 'hidden', pointerEvents: 'none' } });
