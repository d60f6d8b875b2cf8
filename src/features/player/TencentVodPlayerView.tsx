import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image } from '#/components';
import { Video, type VideoEvents, type VideoHandle, type VideoProps } from '#/platform/media/Video';
import { useAppSelector } from '#/store/store';
import { getPlayMediaType } from './playAddress';
import { useIsSilenced } from './SoundLayer';
import { TurnedPicture, type Turning } from './TurnedPicture';

export interface VodViewHandle {
  /** Plays from this position. A paused video whose decoder was released also needs `resume`. */
  seek(seconds: number): void;
  /** `pause` and `resume` are valid until the source or the `paused` prop changes. */
  pause(): void;
  resume(): void;
  /** `stop` and `destroy` release the decoder until the video has to play or `createVideoWidget` is called. */
  stop(): void;
  /** Also brings back the poster. */
  destroy(): void;
  createVideoWidget(): void;
  /** Reloads the video and continues at the same position. */
  reload(): void;
  /** Plays from the beginning, ignoring the start time. */
  restart(): void;
}

export interface VodSource {
  url?: string;
  /** Start position in seconds. */
  startTime?: number;
  /** `false` stops a new source at its first frame until `resume` or another command plays it. */
  autoPlay?: boolean;
}

/** Props that the full player also accepts and passes on. */
export interface ForwardedProps extends Turning {
  /** Picture shown until the video plays, with the same scaling. */
  poster?: string;
  /** Type of the source: 1 file, 2 HLS playlist; otherwise it is derived from the address. */
  mediaType?: number;
  /** Browsers only: index of an HLS playlist's bitrate, from the lowest; -1 is automatic. */
  bitrateIndex?: number;
  /** Megabytes to load before the video plays, and then ahead of it. Without these limits the system decides. */
  maxPreloadSize?: number;
  maxBufferSize?: number;
}

interface VodViewProps extends ForwardedProps, VideoEvents, Pick<VideoProps, 'isCached'> {
  ref?: Ref<VodViewHandle>;
  source: VodSource;
  /** Pauses the video; the source is loaded nevertheless, so that it can start at once. */
  paused?: boolean;
  rate?: number;
  /** 0 fills the view and crops the video, 1 shows the whole video. */
  renderMode?: 0 | 1;
  mute?: boolean;
  loop?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The systems' players measure their buffers in seconds. A 720p film has about 1.3 megabits per second. */
const SECONDS_PER_MEGABYTE = 6;

/**
 * A video without controls, on which all players of the app are based. A new source plays from the start time, unless
 * the owner has paused it. The decoder is released on request and after an error; the video then reloads at the same
 * position when it has to play again. No video plays while the app is about to restart itself.
 */
export function TencentVodPlayerView({
  ref,
  source: { url = '', startTime = 0, autoPlay = true },
  paused = false,
  rate = 1,
  poster,
  mediaType,
  mirror,
  rotation,
  bitrateIndex,
  maxBufferSize,
  maxPreloadSize,
  renderMode = 1,
  mute = false,
  loop = false,
  isCached,
  style,
  ...on
}: VodViewProps) {
  const video = useRef<VideoHandle>(null);
  const isSilenced = useIsSilenced();
  const isAboutToRestart = useAppSelector(({ mainReducer }) => mainReducer.appBackgroundStatus);
  const [reloads, setReloads] = useState(0);

  // A new source or another `paused` replaces what the owner's commands have set. To play also ends a release.
  const given = { url, startTime, paused };
  const atStart = { given, position: startTime, isPaused: paused || !autoPlay, isReleased: false, hasBegun: false };
  const [state, setState] = useState(atStart);
  const set = (change: Partial<typeof state>) => setState((now) => ({ ...now, ...change }));
  if (state.given.url !== url || state.given.startTime !== startTime) setState(atStart);
  else if (state.given.paused !== paused) set({ given, isPaused: paused, isReleased: state.isReleased && paused });

  const release = () => set({ isReleased: true });
  const load = () => set({ isReleased: false });
  // The commands also call the video itself, which learns only of changes of `isPaused`: it may have ended without a
  // pause, or play after a seek although it was paused.
  function seek(seconds: number) {
    set({ position: seconds, isReleased: false });
    video.current?.seek(seconds);
    video.current?.play();
  }
  function resume() {
    set({ isPaused: false, isReleased: false });
    video.current?.play();
  }
  useImperativeHandle(ref, () => ({
    seek,
    pause() {
      set({ isPaused: true });
      video.current?.pause();
    },
    resume,
    stop: release,
    destroy: () => set({ isReleased: true, hasBegun: false }),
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

  const megabytesAhead = state.hasBegun ? maxBufferSize : maxPreloadSize;
  return (
    <View style={[styles.view, style]}>
      {poster && !state.hasBegun ? (
        <Image
          src={poster}
          resizeMode={renderMode === 0 ? 'cover' : 'contain'}
          backgroundColor="#000"
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      {url !== '' && !state.isReleased && !isAboutToRestart && (
        <TurnedPicture mirror={mirror} rotation={rotation}>
          <Video
            {...on}
            // Another address reloads the video by itself, another start time does not.
            key={`${startTime} ${reloads}`}
            ref={video}
            url={url}
            // A playlist with "mp4" in its address counts as a file by its media type.
            isHls={(mediaType || getPlayMediaType(url)) === 2 || url.includes('.m3u8')}
            startTime={state.position}
            paused={state.isPaused || isSilenced}
            rate={rate}
            muted={mute}
            loop={loop}
            isCached={isCached}
            fit={renderMode === 0 ? 'cover' : 'contain'}
            bufferAhead={megabytesAhead && megabytesAhead * SECONDS_PER_MEGABYTE}
            bitrateIndex={bitrateIndex}
            onVodPlayProgress={(event) => {
              set({ position: event.progress, hasBegun: true });
              on.onVodPlayProgress?.(event);
            }}
            onVodPlayError={(event) => {
              release();
              on.onVodPlayError?.(event);
            }}
          />
        </TurnedPicture>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ view: { overflow: 'hidden', pointerEvents: 'none' } });
