import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppState } from '#/platform/lifecycle/appState';
import { useOverrides } from '#/platform/views/useOverrides';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { useLandscapeSize } from '#/utils/hooks/useLandscapeSize';
import { getControlBarHeight } from './constants';
import { BackButton, FullScreenButton, PlayButton } from './controls/BarButton';
import { ControlBar } from './controls/ControlBar';
import { LoadingCover, NoSourceCover } from './controls/covers';
import { SeekRow } from './controls/SeekRow';
import { TapLayer } from './controls/TapLayer';
import { useAutoHide } from './controls/useAutoHide';
import { VideoLockScreen } from './controls/VideoLockScreen';
import { FullScreenGuard, turnScreen, useFullScreen } from './fullScreen';
import { useIsSilenced } from './SoundLayer';
import { type ForwardedProps, TencentVodPlayerView, type VodViewHandle } from './TencentVodPlayerView';
import { usePlayback } from './usePlayback';
import { useRetry } from './useRetry';

export interface TXViewSuperHandle {
  startSuper(): void;
  /** `stopSuper` and `destroyView` release the player until `startSuper` is called or the source changes. */
  stopSuper(): void;
  destroyView(): void;
  requestPlayMode(mode: 'window' | 'fullScreen'): void;
  /** Changes props without rendering the owner; a value holds until the owner passes another one for that prop. */
  setNativeProps(settings: Settings): void;
}

interface Settings {
  source?: string;
  pause?: boolean;
  /** 0 fills the view and crops the video, 1 shows the whole video. */
  setRenderMode?: 0 | 1;
  /** A live stream, even if it reports a duration: without seek bar, and loaded anew after a pause or its end. */
  setIsLivePlay?: boolean;
  /** Double taps do not pause. With neither full-screen nor back button, the player then has no controls at all. */
  disableDoubleClick?: boolean;
  disableFullScreenBtn?: boolean;
  disableBackBtn?: boolean;
  disableLockBtn?: boolean;
  /** Height of the area at the bottom that the owner covers; the controls are shown above it. */
  controlsBottom?: number;
}

interface TXViewSuperProps extends Settings, Pick<ForwardedProps, 'poster'> {
  ref?: Ref<TXViewSuperHandle>;
  style?: StyleProp<ViewStyle>;
  /** Called once for each source, and again after `startSuper`. */
  onTXViewSuperPlayStart?: () => void;
  onTXViewSuperPlayStateLoading?: () => void;
  onTXViewSuperPlayStatePlaying?: () => void;
  onTXViewSuperPlayStatePause?: () => void;
  onTXViewSuperPlayStateEnd?: () => void;
  onTXViewSuperClickSmallReturnBtn?: () => void;
  /**
   * Called when the player becomes as large as the window. Its corner stays at that of its parent, so the owner has to
   * hide the content above it.
   */
  onTXViewSuperStartFullScreenPlay?: () => void;
  onTXViewSuperStopFullScreenPlay?: () => void;
}

/** Streams that cannot be played here. Android's player reads FLV, too. */
const UNPLAYABLE = Platform.OS === 'android' ? /^(rtmp|webrtc):/i : /^(rtmp|webrtc):|\.flv($|[?#])/i;

/** The player for live streams, their replays and television. It reconnects by itself. */
export function TXViewSuper({ ref, poster, style, ...given }: TXViewSuperProps) {
  const [props, setNativeProps] = useOverrides(given);
  const {
    source = '',
    pause = false,
    setRenderMode = 1,
    setIsLivePlay,
    disableDoubleClick,
    disableFullScreenBtn,
    disableBackBtn,
    disableLockBtn,
    controlsBottom = 0,
    ...on
  } = props;
  const view = useRef<VodViewHandle>(null);
  const [stoppedSource, setStoppedSource] = useState<string>();
  const [waitsForUser, setWaitsForUser] = useState(false);
  const isSilenced = useIsSilenced();
  const isPaused = useAppState() !== 'active' || pause || waitsForUser || isSilenced;
  const isPlayable = !UNPLAYABLE.test(source);
  const address = isPlayable && stoppedSource !== source ? source : '';

  const hasStarted = useRef(false);
  useUpdateEffect(() => {
    hasStarted.current = false;
    setWaitsForUser(false);
    // A stopped source plays again if it is chosen after another one.
    if (address) setStoppedSource(undefined);
  }, [address]);
  const { position, duration, isLoading, hasFailed, hasEnded, speed, update, events } = usePlayback(address, 0, {
    onVodPlayBegin() {
      if (!hasStarted.current) on.onTXViewSuperPlayStart?.();
      hasStarted.current = true;
    },
    onVodPlayPause: () => setWaitsForUser(true),
    onVodPlayEnd: on.onTXViewSuperPlayStateEnd,
  });
  // Only certain once the source has loaded. That does no harm: a failed start is repeated either way.
  const isLive = setIsLivePlay || duration === 0;

  // After a pause or a failure, a live stream loads anew: the old view would go on where it stopped, and stay behind.
  const [connections, setConnections] = useState(0);
  function reconnect() {
    update({ isLoading: true, hasFailed: false, hasEnded: false });
    setConnections(connections + 1);
  }
  useUpdateEffect(() => {
    if (!isPaused && isLive && hasStarted.current) reconnect();
  }, [isPaused]);

  // The end of a live stream may only be a broken connection of the anchor, so it is retried like a failure.
  const isCutOff = hasFailed || (isLive && hasEnded);
  // A replay has been released by its failure, and the seek loads it again.
  useRetry(isCutOff && !isPaused, () => (isLive ? reconnect() : view.current?.seek(position)));

  const isWaiting = isLoading || isCutOff;
  // Without a source there is no state, and the end has an event of its own.
  const hasState = !!address && (isLive || !hasEnded);
  const state = hasState && (isPaused ? 'paused' : isWaiting ? 'loading' : 'playing');
  const report = useEffectEvent(() => {
    if (state === 'paused') on.onTXViewSuperPlayStatePause?.();
    if (state === 'loading') on.onTXViewSuperPlayStateLoading?.();
    if (state === 'playing') on.onTXViewSuperPlayStatePlaying?.();
  });
  useEffect(() => report(), [state]);

  const stop = () => setStoppedSource(source);
  useImperativeHandle(ref, () => ({
    startSuper: () => setStoppedSource(undefined),
    stopSuper: stop,
    destroyView: stop,
    requestPlayMode: (mode) => void turnScreen(mode === 'fullScreen'),
    setNativeProps,
  }));

  const isFull = useFullScreen((full) =>
    full ? on.onTXViewSuperStartFullScreenPlay?.() : on.onTXViewSuperStopFullScreenPlay?.(),
  );
  const landscape = useLandscapeSize();
  const insets = useSafeAreaInsets();
  const margin = isFull ? Math.max(insets.left, insets.right) : 0;
  const [slideTime, setSlideTime] = useState<number>();
  // A replay that fills its room has no full-screen button, and shows its bars only after a tap.
  const [areBarsShown, showBars] = useAutoHide(!disableFullScreenBtn, slideTime !== undefined);
  const hasControls = !(disableDoubleClick && disableFullScreenBtn && disableBackBtn);

  function seek(seconds: number) {
    setSlideTime(undefined);
    setWaitsForUser(false);
    update({ position: seconds });
    view.current?.seek(seconds);
  }
  const togglePlay = () => (hasEnded ? seek(0) : setWaitsForUser(!waitsForUser));

  return (
    <View style={[styles.box, style, isFull && [styles.full, landscape]]}>
      <TencentVodPlayerView
        key={connections}
        {...events}
        ref={view}
        source={{ url: address }}
        poster={poster}
        paused={isPaused}
        renderMode={setRenderMode}
        style={StyleSheet.absoluteFill}
      />
      {!isPlayable && <NoSourceCover text="不支持此視頻格式" />}
      {address !== '' && isWaiting && !isPaused && <LoadingCover speed={speed} />}
      {!hasControls && waitsForUser && (
        // A player without controls can only have been paused by the system, for a call or an alarm.
        <View style={styles.resume}>
          <PlayButton isFull isPlay={false} onPress={togglePlay} />
        </View>
      )}
      {hasControls && (
        <>
          <TapLayer onTap={() => showBars(!areBarsShown)} onDoubleTap={() => disableDoubleClick || togglePlay()} />
          <ControlBar
            edge="bottom"
            isShown={areBarsShown}
            height={getControlBarHeight(isFull)}
            style={[styles.footer, { bottom: isFull ? 0 : controlsBottom, paddingHorizontal: margin }]}
          >
            <PlayButton isFull={isFull} isPlay={!isPaused && !hasEnded} onPress={togglePlay} />
            {!isLive && (
              <SeekRow
                isFull={isFull}
                currentTime={slideTime ?? position}
                duration={duration}
                onSlide={setSlideTime}
                onSeek={seek}
              />
            )}
            {disableFullScreenBtn ? (
              <View style={styles.gap} />
            ) : (
              <FullScreenButton isFull={isFull} onPress={() => turnScreen(!isFull)} />
            )}
          </ControlBar>
        </>
      )}
      {(isFull ? areBarsShown : !disableBackBtn) && (
        <BackButton
          isFull={isFull}
          onPress={isFull ? () => turnScreen(false) : on.onTXViewSuperClickSmallReturnBtn}
          style={[styles.back, { left: margin }]}
        />
      )}
      {isFull && !disableLockBtn && <VideoLockScreen barControlShow={areBarsShown} betweenDistance={margin} />}
      {isFull && <FullScreenGuard onLeave={() => turnScreen(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden', backgroundColor: '#000' },
  full: { position: 'absolute', top: 0, left: 0, zIndex: 10 },
  footer: { flexDirection: 'row', justifyContent: 'space-between' },
  resume: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  gap: { width: 12 },
  back: { position: 'absolute', top: 0 },
});
