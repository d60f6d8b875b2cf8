import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Video, type VideoHandle } from '#/platform/media/Video';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { useIsSilenced } from './SoundLayer';
import { TurnedPicture } from './TurnedPicture';

export interface VodViewHandle {
  seek(seconds: number): void;
  /** These two overrule `paused` until it changes. */
  pause(): void;
  resume(): void;
  /** Frees the player. A seek, a resume or a new source loads it again, as they do after an error. */
  stop(): void;
  destroy(): void;
  /** Gives a view whose player has been freed a new one, at the place where it stood. */
  createVideoWidget(): void;
  /** Loads the address afresh at the place where it stands. */
  reload(): void;
  /** Plays from the very beginning. */
  restart(): void;
}

export interface VodSource {
  url?: string;
  /** Seconds. */
  startTime?: number;
  /** Turned off, each new source waits at its first picture until it is told to play. */
  autoPlay?: boolean;
}

/** What the full player hands on to its view as it is. */
export interface PictureProps {
  /** 2 for a playlist whose address does not show that it is one. */
  mediaType?: number;
  mirror?: boolean;
  /** Degrees, clockwise. */
  rotation?: number;
  /** Browsers only: a playlist's bitrate, from the lowest. -1 follows the line, and keeps a later choice open. */
  bitrateIndex?: number;
  /** Megabytes loaded ahead: of a video that has begun, and of one that still waits. Without both, the system decides. */
  maxBufferSize?: number;
  maxPreloadSize?: number;
}

/** All times are seconds. */
export interface VodViewProps extends PictureProps {
  ref?: Ref<VodViewHandle>;
  source: VodSource;
  /** A paused view still prepares its source, and so starts at once. */
  paused?: boolean;
  rate?: number;
  /** A new `bitrateIndex` comes in without a break, and therefore later. */
  smoothSwitchBitrate?: boolean;
  /** 0 fills the view and crops the picture, 1 fits all of it in. */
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
  /** The message is the system's own, and not meant for users. */
  onVodPlayError?: (event: { message?: string }) => void;
}

/** The systems' players count what they load in seconds. A film of 720 lines has about 1.3 megabits in each. */
const SECONDS_PER_MEGABYTE = 6;

/** The bare picture under every player. */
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
  const position = useRef(startTime);
  const isWaiting = useRef(false);

  const isSilenced = useIsSilenced();
  const [hold, setHold] = useState({ paused, isPaused: paused || !autoPlay });
  const isPaused = hold.isPaused || isSilenced;
  if (hold.paused !== paused) setHold({ paused, isPaused: paused });

  // Without a position to load from, there is no player.
  const [load, setLoad] = useState({ url, startTime, from: startTime as number | undefined });
  if (load.url !== url || load.startTime !== startTime) {
    setLoad({ url, startTime, from: startTime });
    if (!autoPlay) setHold({ paused, isPaused: true });
  }
  const [reloads, setReloads] = useState(0);
  const [begunUrl, setBegunUrl] = useState<string>();
  if (!isPaused && begunUrl !== url) setBegunUrl(url);
  const megabytesAhead = begunUrl === url ? maxBufferSize : maxPreloadSize;
  useEffect(() => {
    position.current = startTime;
  }, [url, startTime]);

  const release = () => setLoad((now) => ({ ...now, from: undefined }));
  function revive() {
    const from = position.current;
    setLoad((now) => (now.from === undefined ? { ...now, from } : now));
  }
  useUpdateEffect(() => paused || revive(), [paused]);

  function seek(seconds: number) {
    position.current = seconds;
    // A source that is still on its way would begin at its start time.
    setLoad((now) => ({ ...now, from: seconds }));
    video.current?.seek(seconds);
    video.current?.play();
  }
  function resume() {
    setHold((now) => ({ ...now, isPaused: false }));
    revive();
    video.current?.play();
  }

  useImperativeHandle(ref, () => ({
    seek,
    pause() {
      setHold((now) => ({ ...now, isPaused: true }));
      video.current?.pause();
    },
    resume,
    stop: release,
    destroy: release,
    createVideoWidget: revive,
    reload() {
      isWaiting.current = false;
      release();
      revive();
      setReloads((count) => count + 1);
    },
    restart() {
      seek(0);
      resume();
    },
  }));

  return (
    <View style={[styles.view, style]}>
      {url !== '' && load.from !== undefined && (
        <TurnedPicture mirror={mirror} rotation={rotation}>
          <Video
            key={`${startTime} ${reloads}`}
            ref={video}
            url={url}
            isHls={mediaType === 2 || url.includes('.m3u8')}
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
              release();
              on.onVodPlayError?.({ message });
            }}
          />
        </TurnedPicture>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ view: { overflow: 'hidden', pointerEvents: 'none' } });
