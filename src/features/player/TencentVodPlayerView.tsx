import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Video, type VideoHandle } from '#/platform/media/Video';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { getPlayMediaType } from './playAddress';
import { useIsSilenced } from './SoundLayer';
import { TurnedPicture } from './TurnedPicture';

export interface VodViewHandle {
  seek(seconds: number): void;
  /** `pause` and `resume` hold until the property `paused` changes. */
  pause(): void;
  resume(): void;
  /** Frees the decoder. A seek, a resume or a new source loads the video again, as they do after an error. */
  stop(): void;
  destroy(): void;
  /** Loads a freed video again, at its last position. */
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

/** All times are seconds. */
export interface VodViewProps extends PictureProps {
  ref?: Ref<VodViewHandle>;
  source: VodSource;
  /** The source is loaded all the same, so that it can start at once. */
  paused?: boolean;
  rate?: number;
  /** A new `bitrateIndex` applies after what has been loaded already, so that playback does not stop. */
  smoothSwitchBitrate?: boolean;
  /** 0 fills the view and crops the picture, 1 shows the whole picture. */
  renderMode?: 0 | 1;
  mute?: boolean;
  loop?: boolean;
  style?: StyleProp<ViewStyle>;
  onVodPlayPrepared?: (event: { duration: number }) => void;
  onVodPlayBegin?: () => void;
  onVodPlayProgress?: (event: { progress: number; buffered: number }) => void;
  onVodPlayLoading?: () => void;
  onVodPlayLoadingEnd?: () => void;
  onVodPlayChangeResolution?: (event: { width: number; height: number }) => void;
  onVodPlayNetStatus?: (event: { speed: number }) => void;
  onVodPlayEnd?: () => void;
  /** The message comes from the system and is not meant for users. */
  onVodPlayError?: (event: { message?: string }) => void;
}

/** The systems' players limit their buffer in seconds. A 720p film has about 1.3 megabits a second. */
const SECONDS_PER_MEGABYTE = 6;

/** A video without controls. All players of the app are built on it. */
export function TencentVodPlayerView({
  ref,
  source: { url = '', startTime = 0, autoPlay = true },
  paused = false,
  rate = 1,
  mediaType,
  mirror,
  rotation,
  bitrateIndex,
  smoothSwitchBitrate,
  maxBufferSize,
  maxPreloadSize,
  renderMode = 1,
  mute = false,
  loop = false,
  style,
  ...on
}: VodViewProps) {
  const video = useRef<VideoHandle>(null);
  const isWaiting = useRef(false);
  /** Where the video is, or was when its player was freed. */
  const position = useRef(startTime);
  useEffect(() => {
    position.current = startTime;
  }, [url, startTime]);

  // `paused` and the handle's commands both set this; the last one counts.
  const [pause, setPause] = useState({ paused, isPaused: paused || !autoPlay });
  if (pause.paused !== paused) setPause({ paused, isPaused: paused });
  const isSilenced = useIsSilenced();
  const isPaused = pause.isPaused || isSilenced;

  const [load, setLoad] = useState({ url, startTime, from: startTime, isFreed: false, hasBegun: false });
  if (load.url !== url || load.startTime !== startTime) {
    setLoad({ url, startTime, from: startTime, isFreed: false, hasBegun: false });
    if (!autoPlay) setPause({ paused, isPaused: true });
  } else if (!isPaused && !load.hasBegun) {
    setLoad({ ...load, hasBegun: true });
  }
  const megabytesAhead = load.hasBegun ? maxBufferSize : maxPreloadSize;
  const [reloads, setReloads] = useState(0);

  const free = () => setLoad((now) => ({ ...now, isFreed: true }));
  /** Changes nothing for a video that has loaded already. */
  const loadFrom = (from: number) => setLoad((now) => ({ ...now, from, isFreed: false }));
  const restore = () => loadFrom(position.current);
  useUpdateEffect(() => paused || restore(), [paused]);

  function seek(seconds: number) {
    position.current = seconds;
    loadFrom(seconds);
    video.current?.seek(seconds);
    video.current?.play();
  }
  function resume() {
    setPause((now) => ({ ...now, isPaused: false }));
    restore();
    video.current?.play();
  }

  useImperativeHandle(ref, () => ({
    seek,
    pause() {
      setPause((now) => ({ ...now, isPaused: true }));
      video.current?.pause();
    },
    resume,
    stop: free,
    destroy: free,
    createVideoWidget: restore,
    reload() {
      isWaiting.current = false;
      restore();
      setReloads((count) => count + 1);
    },
    restart() {
      seek(0);
      resume();
    },
  }));

  return (
    <View style={[styles.view, style]}>
      {url !== '' && !load.isFreed && (
        <TurnedPicture mirror={mirror} rotation={rotation}>
          <Video
            key={`${startTime} ${reloads}`}
            ref={video}
            url={url}
            isHls={(mediaType || getPlayMediaType(url)) === 2 || url.includes('.m3u8')}
            startTime={load.from}
            paused={isPaused}
            rate={rate}
            muted={mute}
            loop={loop}
            fit={renderMode === 0 ? 'cover' : 'contain'}
            bufferAhead={megabytesAhead && megabytesAhead * SECONDS_PER_MEGABYTE}
            bitrateIndex={bitrateIndex}
            switchesSmoothly={smoothSwitchBitrate}
            onPrepared={(duration) => on.onVodPlayPrepared?.({ duration })}
            onPlaying={() => on.onVodPlayBegin?.()}
            onProgress={(progress, buffered) => {
              position.current = progress;
              on.onVodPlayProgress?.({ progress, buffered });
            }}
            onWaiting={(waits) => {
              if (waits !== isWaiting.current) (waits ? on.onVodPlayLoading : on.onVodPlayLoadingEnd)?.();
              isWaiting.current = waits;
            }}
            onResize={(size) => on.onVodPlayChangeResolution?.(size)}
            onSpeed={(speed) => on.onVodPlayNetStatus?.({ speed })}
            onEnd={() => on.onVodPlayEnd?.()}
            onError={(message) => {
              isWaiting.current = false;
              free();
              on.onVodPlayError?.({ message });
            }}
          />
        </TurnedPicture>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ view: { overflow: 'hidden', pointerEvents: 'none' } });
