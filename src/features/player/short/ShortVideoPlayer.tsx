import { type Ref, useImperativeHandle, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image, type ImageProps } from '#/components';
import type { Point } from '#/platform/views/DragArea';
import { useIsFull } from '#/store/selectors';
import { saveMicroFullSwitchStatus } from '#/store/slices/microReducer';
import { useAppDispatch } from '#/store/store';
import { moderateScale, primaryColor } from '#/theme';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { generateShortId } from '#/utils/lists';
import { AnimHeart } from '../AnimHeart';
import { LoadingCover, NoSourceCover, RetryingCover } from '../controls/covers';
import { TapLayer } from '../controls/TapLayer';
import { useAutoHide } from '../controls/useAutoHide';
import { FullScreenGuard, turnScreen } from '../fullScreen';
import { TencentVodPlayerView } from '../TencentVodPlayerView';
import { VideoDefaultProgress } from '../VideoDefaultProgress';
import { CentreGlyph, FullSwitchButton } from './buttons';
import { LandscapeBottomBar } from './LandscapeBottomBar';
import { type LandscapeHeading, LandscapeTopBar } from './LandscapeTopBar';
import { ProgressBar } from './ProgressBar';
import { type ShortPlaybackEvents, useShortPlayback } from './useShortPlayback';

export interface ShortVideoPlayerHandle {
  duration: number;
  currentPlay: boolean;
  setCurrentPlay(isPlaying: boolean): void;
  /** Seeks to a position and plays. */
  handlePlaySeek(seconds?: number): void;
  /** Resumes or pauses, without a change of `currentPlay`. */
  handlePlayStatus(isPlaying?: boolean): void;
  /** Releases the decoder. Playing again reloads the video at its last position. */
  destroy(): void;
  restartPlay(): void;
}

interface ShortVideoPlayerProps extends ShortPlaybackEvents, LandscapeHeading {
  ref?: Ref<ShortVideoPlayerHandle>;
  uri?: string;
  /** Loads the video, which needs a decoder. Without `play` it stops at its first frame. */
  activatePlayer?: boolean;
  play?: boolean;
  setLoop?: boolean;
  isCached?: boolean;
  /** Enables taps and the thin progress line. */
  showControl?: boolean;
  showProgress?: boolean;
  /** Whether the owner shows a slider of its own, which replaces the progress line and the signs in the middle. */
  showGestureSlider?: boolean;
  /** Position in seconds; each change seeks there and plays. */
  sliderChangeValue?: number;
  isHeartAnimate?: boolean;
  /** Picture shown while the video loads, and when it cannot be played. */
  poster?: { uri: string };
  isPoster?: boolean;
  /** Fills the player with the video, cropping it if needed. */
  isFilled?: boolean;
  /** Style of the poster. */
  style?: ImageProps['style'];
  boxStyle?: StyleProp<ViewStyle>;
  showFullSwitchButton?: boolean;
  /** Called when the user pauses or resumes the video. */
  onClickPlay?: (isPlaying: boolean) => void;
  onDoubleClick?: () => void;
  /** Called when the user presses the button that opens or closes full screen. */
  onSwitchFullScreen?: (isFull: boolean) => void;
  /** Called when full screen has opened or closed, including by the back key. */
  onFullScreenSwitchChange?: (isFull: boolean) => void;
}

/** The player of the short-video feeds, as large as its parent view. All share one full-screen flag in the store. */
export function ShortVideoPlayer({
  ref,
  uri = '',
  activatePlayer = false,
  play = false,
  setLoop = true,
  isCached,
  showControl = true,
  showProgress = true,
  showGestureSlider = false,
  sliderChangeValue = 0,
  isHeartAnimate = true,
  poster,
  isPoster = true,
  isFilled = false,
  style,
  boxStyle,
  showFullSwitchButton = false,
  ...props
}: ShortVideoPlayerProps) {
  const address = activatePlayer ? uri : '';
  const playback = useShortPlayback(address, play, props);
  const { view, currentPlay, setCurrentPlay, handlePlaySeek } = playback;
  const { position, buffered, duration, isLoading, hasFailed } = playback;

  const dispatch = useAppDispatch();
  const isFull = useIsFull();
  function setFull(full: boolean) {
    dispatch(saveMicroFullSwitchStatus(full));
    props.onFullScreenSwitchChange?.(full);
    turnScreen(full);
  }
  function handleSwitchFullScreen() {
    props.onSwitchFullScreen?.(!isFull);
    setFull(!isFull);
  }

  const [hearts, setHearts] = useState<(Point & { key: string })[]>([]);
  const [slideTime, setSlideTime] = useState<number>();
  const [wantsBars, showBars] = useAutoHide(false, slideTime !== undefined);
  const areBarsShown = isFull && wantsBars;
  const isSliding = showGestureSlider || slideTime !== undefined;

  function togglePlay() {
    setCurrentPlay(!currentPlay);
    props.onClickPlay?.(!currentPlay);
  }
  function seek(seconds: number) {
    setSlideTime(undefined);
    handlePlaySeek(seconds);
  }
  function tap() {
    if (isFull) showBars(!areBarsShown);
    // While a heart is shown, a further tap belongs to the double taps, and does not pause the video.
    else if (!hearts.length) togglePlay();
  }
  function doubleTap({ x, y }: Point) {
    if (isFull) return togglePlay();
    if (isHeartAnimate) setHearts([...hearts, { x, y, key: generateShortId() }]);
    props.onDoubleClick?.();
  }

  useUpdateEffect(() => seek(sliderChangeValue), [sliderChangeValue]);
  useImperativeHandle(ref, () => ({
    duration,
    currentPlay,
    setCurrentPlay,
    handlePlaySeek,
    handlePlayStatus: (isPlaying) => (isPlaying ? view.current?.resume() : view.current?.pause()),
    destroy: () => view.current?.destroy(),
    restartPlay() {
      view.current?.restart();
      setCurrentPlay(true);
    },
  }));

  const hasNoSource = activatePlayer && !uri;
  const state = hasNoSource ? 'noSource' : hasFailed ? 'failed' : isLoading ? 'loading' : 'ready';
  const hasControls = showControl && play && duration > 0 && state !== 'failed';
  const canBeTapped = hasControls && state === 'ready';
  return (
    <View style={[styles.box, boxStyle]}>
      <TencentVodPlayerView
        {...playback.events}
        ref={view}
        source={{ url: address }}
        paused={!currentPlay}
        loop={setLoop}
        isCached={isCached}
        renderMode={isFilled ? 0 : 1}
        style={StyleSheet.absoluteFill}
      />
      {state !== 'ready' && isPoster && poster?.uri ? (
        <Image
          src={poster.uri}
          resizeMode={isFilled ? 'cover' : 'contain'}
          backgroundColor="transparent"
          style={[styles.box, style]}
        />
      ) : null}
      {/* In full screen, a tap always has to show the bar with the button that closes it. */}
      {(canBeTapped || isFull) && <TapLayer onTap={tap} onDoubleTap={doubleTap} />}
      {canBeTapped && !isSliding && (
        <CentreGlyph
          isShown={areBarsShown || !currentPlay}
          // Outside of full screen it is always a play sign, also while it fades out after a pause.
          isPlaying={areBarsShown && currentPlay}
          onPress={isFull ? togglePlay : undefined}
        />
      )}
      {hasControls && showProgress && !isFull && (
        <VideoDefaultProgress
          value={position}
          maxValue={duration}
          buffered={buffered}
          height={moderateScale(2)}
          themeColor={primaryColor}
          disable={showGestureSlider}
          style={styles.line}
        />
      )}
      {play && !isFull && (state === 'loading' || state === 'failed') && (
        <ProgressBar
          indeterminate
          accessibilityLabel="正在連接"
          trackColor="transparent"
          backgroundColor="#fff"
          style={styles.line}
        />
      )}
      {isFull ? (
        <>
          <LandscapeTopBar {...props} isShown={areBarsShown} onLeave={handleSwitchFullScreen} />
          <LandscapeBottomBar
            isShown={areBarsShown}
            isSliding={isSliding}
            currentTime={slideTime ?? position}
            duration={duration}
            onSlide={setSlideTime}
            onSeek={seek}
          />
          <FullScreenGuard onLeave={() => setFull(false)} />
        </>
      ) : (
        <FullSwitchButton isShown={showFullSwitchButton} onPress={handleSwitchFullScreen} />
      )}
      {state === 'loading' && !isSliding && <LoadingCover speed={playback.speed} />}
      {state === 'failed' && <RetryingCover />}
      {state === 'noSource' && <NoSourceCover />}
      {hearts.map(({ key, x, y }) => (
        <AnimHeart key={key} x={x} y={y} onEnd={() => setHearts((all) => all.filter((heart) => heart.key !== key))} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  line: { position: 'absolute', bottom: 0, left: 0, right: 0, pointerEvents: 'none' },
});
