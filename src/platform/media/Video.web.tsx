import type Stream from 'hls.js';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { bufferedEnd, chooseBitrate, load, play } from './browserVideo.web';
import type { VideoProps } from './Video';

/** Minimum waiting time in ms before a spinner: browsers also wait briefly at each seek and at each loop. */
const NOTICEABLE_WAIT = 250;

export function Video(props: VideoProps) {
  const { ref, url, isHls, startTime, paused, rate, muted, loop, fit, bufferAhead, bitrateIndex, ...on } = props;
  const element = useRef<HTMLVideoElement>(null);
  /** The current wait for data: its timer, then 'reported'. */
  const waiting = useRef<ReturnType<typeof setTimeout> | 'reported'>(undefined);
  // A video that may not start with sound starts again muted, and gets its sound with the next click.
  const [isSoundRefused, setSoundRefused] = useState(false);
  const start = () => element.current && play(element.current, () => setSoundRefused(true));
  /** A wait that has been reported goes on until the video can play, even after an error. */
  function forgetUnreported() {
    if (waiting.current === 'reported') return;
    clearTimeout(waiting.current);
    waiting.current = undefined;
  }
  function endWaiting() {
    forgetUnreported();
    if (waiting.current === 'reported') on.onVodPlayLoadingEnd?.();
    waiting.current = undefined;
  }

  // A video that is paused while it seeks to its start time may end up at 0 in Chrome. Only one more seek is tried, as
  // some streams cannot seek at all.
  const hasSoughtAgain = useRef(false);
  function keepStartTime(video: HTMLVideoElement) {
    if (!startTime || video.currentTime > 0 || video.played.length || hasSoughtAgain.current) return;
    hasSoughtAgain.current = true;
    video.currentTime = startTime;
  }

  const reportSpeed = useEffectEvent((speed: number) => on.onVodPlayNetStatus?.({ speed }));
  const reportError = useEffectEvent((message?: string) => on.onVodPlayError?.({ message }));
  const applyPaused = useEffectEvent(() => (paused ? element.current?.pause() : start()));

  const stream = useRef<Stream>(undefined);
  const tune = useEffectEvent(() => {
    if (!stream.current) return;
    chooseBitrate(stream.current, bitrateIndex ?? -1);
    if (bufferAhead) stream.current.config.maxMaxBufferLength = bufferAhead;
  });
  // An effect event, so that a stream does not load anew when a bitrate is first set.
  const choosesBitrate = useEffectEvent(() => bitrateIndex !== undefined);

  useEffect(() => {
    stream.current = undefined;
    return load(element.current!, {
      url,
      isHls,
      choosesBitrate: choosesBitrate(),
      onStream(opened) {
        stream.current = opened;
        tune();
      },
      onSpeed: (speed) => reportSpeed(speed),
      onError: (message) => reportError(message),
    });
  }, [url, isHls]);
  useEffect(() => tune(), [bitrateIndex, bufferAhead]);
  useEffect(() => void applyPaused(), [paused, url, isSoundRefused]);
  useEffect(() => {
    element.current!.playbackRate = rate;
    // When a new source loads, browsers reset `playbackRate` to this value.
    element.current!.defaultPlaybackRate = rate;
  }, [rate]);
  useEffect(() => forgetUnreported, []);
  useEffect(() => {
    if (!isSoundRefused) return;
    const allow = () => setSoundRefused(false);
    // Capturing, since a pressed button does not let the click bubble up to the window.
    window.addEventListener('click', allow, true);
    return () => window.removeEventListener('click', allow, true);
  }, [isSoundRefused]);
  useImperativeHandle(ref, () => ({
    seek(seconds) {
      if (element.current) element.current.currentTime = seconds;
    },
    play: start,
    pause: () => element.current?.pause(),
  }));

  return (
    <video
      ref={element}
      playsInline
      disablePictureInPicture
      preload="auto"
      muted={muted || isSoundRefused}
      loop={loop}
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fit, pointerEvents: 'none' }}
      onLoadedMetadata={({ currentTarget: video }) => {
        hasSoughtAgain.current = false;
        if (startTime) video.currentTime = startTime;
        // Attaching the source may have aborted the first start.
        if (!paused) start();
      }}
      onLoadedData={({ currentTarget: { duration } }) =>
        on.onVodPlayPrepared?.({ duration: Number.isFinite(duration) ? duration : 0 })
      }
      onPlaying={({ currentTarget: video }) => {
        endWaiting();
        if (!video.paused) on.onVodPlayBegin?.();
      }}
      onTimeUpdate={({ currentTarget: video }) => {
        if (video.readyState < video.HAVE_CURRENT_DATA) return;
        keepStartTime(video);
        if (!video.seeking) on.onVodPlayProgress?.({ progress: video.currentTime, buffered: bufferedEnd(video) });
      }}
      onWaiting={() => {
        if (waiting.current) return;
        waiting.current = setTimeout(() => {
          on.onVodPlayLoading?.();
          waiting.current = 'reported';
        }, NOTICEABLE_WAIT);
      }}
      onCanPlay={endWaiting}
      onResize={({ currentTarget: { videoWidth: width, videoHeight: height } }) =>
        on.onVodPlayChangeResolution?.({ width, height })
      }
      onEnded={() => on.onVodPlayEnd?.()}
      onError={({ currentTarget: video }) => {
        forgetUnreported();
        on.onVodPlayError?.({ message: video.error?.message });
      }}
    />
  );
}
