import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Video, type VideoHandle } from '#/platform/Video';
import { useUpdateEffect } from '#/utils/hooks';

export interface VodViewHandle {
  seek(seconds: number): void;
  /** These two overrule `paused` until it changes. */
  pause(): void;
  resume(): void;
  /** Frees the player. A seek, a resume or a new source loads it again, as they do after an error. */
  stop(): void;
  destroy(): void;
}

/** All times are seconds. */
export interface VodViewProps {
  ref?: Ref<VodViewHandle>;
  source: { url?: string; startTime?: number };
  /** A paused view still prepares its source, and so starts at once. */
  paused?: boolean;
  rate?: number;
  /** 2 for a playlist whose address does not show that it is one. */
  mediaType?: number;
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
  onVodPlayError?: () => void;
}

/** The bare picture under every player. */
export function TencentVodPlayerView({
  ref,
  source: { url = '', startTime = 0 },
  paused = false,
  rate = 1,
  mediaType,
  renderMode = 1,
  mute = false,
  loop = false,
  style,
  ...on
}: VodViewProps) {
  const video = useRef<VideoHandle>(null);
  const position = useRef(startTime);
  const isWaiting = useRef(false);

  const [hold, setHold] = useState({ paused, isPaused: paused });
  if (hold.paused !== paused) setHold({ paused, isPaused: paused });

  // Without a position to load from, there is no player.
  const [load, setLoad] = useState({ url, startTime, from: startTime as number | undefined });
  if (load.url !== url || load.startTime !== startTime) setLoad({ url, startTime, from: startTime });
  useEffect(() => {
    position.current = startTime;
  }, [url, startTime]);

  const release = () => setLoad((now) => ({ ...now, from: undefined }));
  function reload() {
    const from = position.current;
    setLoad((now) => (now.from === undefined ? { ...now, from } : now));
  }
  useUpdateEffect(() => paused || reload(), [paused]);

  useImperativeHandle(ref, () => ({
    seek(seconds) {
      position.current = seconds;
      reload();
      video.current?.seek(seconds);
      video.current?.play();
    },
    pause() {
      setHold((now) => ({ ...now, isPaused: true }));
      video.current?.pause();
    },
    resume() {
      setHold((now) => ({ ...now, isPaused: false }));
      reload();
      video.current?.play();
    },
    stop: release,
    destroy: release,
  }));

  return (
    <View style={[styles.view, style]}>
      {url !== '' && load.from !== undefined && (
        <Video
          key={startTime}
          ref={video}
          url={url}
          isHls={mediaType === 2 || url.includes('.m3u8')}
          startTime={load.from}
          paused={hold.isPaused}
          rate={rate}
          muted={mute}
          loop={loop}
          fit={renderMode === 0 ? 'cover' : 'contain'}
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
          onError={() => {
            isWaiting.current = false;
            release();
            on.onVodPlayError?.();
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ view: { overflow: 'hidden', pointerEvents: 'none' } });
