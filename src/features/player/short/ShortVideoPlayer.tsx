import { type Ref, useImperativeHandle, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image } from '#/components';
import type { Point } from '#/platform/views/DragArea';
import { saveMicroFullSwitchStatus } from '#/store/slices/microReducer';
import { useIsFull } from '#/store/selectors';
import { useAppDispatch } from '#/store/store';
import { generateShortId } from '#/utils/lists';
import { moderateScale, primaryColor } from '#/theme';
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
import { SeekSlider } from './SeekSlider';
import { type ShortPlaybackEvents, useShortPlayback } from './useShortPlayback';

export interface ShortVideoPlayerHandle {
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
  /**
   * Adds a slider along the lower edge, except in full screen, where there is always one. "sideways" leaves taps and
   * vertical swipes to a pager around the player.
   */
  seekSlider?: 'any' | 'sideways';
  isHeartAnimate?: boolean;
  /** Picture shown until the video has loaded, and when it cannot be played. */
  poster?: { uri: string };
  /** Fills the player with the video, cropping it if needed. */
  isFilled?: boolean;
  boxStyle?: StyleProp<ViewStyle>;
  showFullSwitchButton?: boolean;
  /** Called when the user pauses the video, or resumes it, also by seeking. */
  onClickPlay?: (isPlaying: boolean) => void;
  onDoubleClick?: () => void;
}

/**
 * The player of the short-video feeds; it fills its parent view. All instances share one full-screen flag in the store.
 */
export function ShortVideoPlayer({
  ref,
  uri = '',
  activatePlayer = false,
  play = false,
  setLoop = true,
  seekSlider,
  isHeartAnimate = true,
  poster,
  isFilled = false,
  boxStyle,
  showFullSwitchButton = false,
  ...props
}: ShortVideoPlayerProps) {
  const address = activatePlayer ? uri : '';
  const { view, events, currentPlay, setCurrentPlay, handlePlaySeek, ...playback } = useShortPlayback(
    address,
    play,
    props,
  );
  const { position, buffered, duration, isLoading, hasFailed } = playback;

  const dispatch = useAppDispatch();
  const isFull = useIsFull();
  function setFull(full: boolean) {
    dispatch(saveMicroFullSwitchStatus(full));
    turnScreen(full);
  }

  const [hearts, setHearts] = useState<(Point & { key: string })[]>([]);
  const [slideTime, setSlideTime] = useState<number>();
  const [wantsBars, showBars] = useAutoHide(false, slideTime !== undefined);
  const areBarsShown = isFull && wantsBars;

  function togglePlay() {
    setCurrentPlay(!currentPlay);
    props.onClickPlay?.(!currentPlay);
  }
  function seek(seconds: number) {
    setSlideTime(undefined);
    handlePlaySeek(seconds);
    if (!currentPlay) props.onClickPlay?.(true);
  }
  function tap() {
    if (isFull) showBars(!areBarsShown);
    else if (!hearts.length) togglePlay();
  }
  function doubleTap({ x, y }: Point) {
    if (isFull) return togglePlay();
    if (isHeartAnimate) setHearts([...hearts, { x, y, key: generateShortId() }]);
    props.onDoubleClick?.();
  }

  useImperativeHandle(ref, () => ({
    handlePlayStatus: (isPlaying) => (isPlaying ? view.current?.resume() : view.current?.pause()),
    destroy: () => view.current?.destroy(),
    restartPlay: () => handlePlaySeek(0),
  }));

  const hasNoSource = activatePlayer && !uri;
  const hasControls = play && duration > 0 && !hasFailed;
  const isReady = hasControls && !isLoading;
  const hasSlider = hasControls && !isFull && seekSlider !== undefined;
  const isSliding = slideTime !== undefined;
  // A slider that vanishes during a drag does not report its end.
  if (isSliding && !hasSlider && !isFull) setSlideTime(undefined);
  const seeking = { isSliding, currentTime: slideTime ?? position, duration, onSlide: setSlideTime, onSeek: seek };
  return (
    <View style={[styles.box, boxStyle]}>
      <TencentVodPlayerView
        {...events}
        ref={view}
        source={{ url: address }}
        paused={!currentPlay}
        loop={setLoop}
        renderMode={isFilled ? 0 : 1}
        style={StyleSheet.absoluteFill}
      />
      {((isLoading && duration === 0) || hasFailed) && poster?.uri ? (
        <Image
          src={poster.uri}
          resizeMode={isFilled ? 'cover' : 'contain'}
          backgroundColor="transparent"
          style={styles.box}
        />
      ) : null}
      {/* In full screen, a tap always has to show the bar with the button that closes it. */}
      {(isReady || isFull) && <TapLayer onTap={tap} onDoubleTap={doubleTap} />}
      {isReady && !isSliding && (
        <CentreGlyph
          isShown={areBarsShown || !currentPlay}
          isPlaying={areBarsShown && currentPlay}
          onPress={isFull ? togglePlay : undefined}
        />
      )}
      {hasControls && !isFull && (
        <VideoDefaultProgress
          value={position}
          maxValue={duration}
          buffered={buffered}
          height={moderateScale(2)}
          themeColor={primaryColor}
          disable={isSliding}
          style={styles.line}
        />
      )}
      {hasSlider && <SeekSlider {...seeking} isSideways={seekSlider === 'sideways'} />}
      {play && !isFull && !hasNoSource && (isLoading || hasFailed) && <ProgressBar />}
      {isFull ? (
        <>
          <LandscapeTopBar {...props} isShown={areBarsShown} onLeave={() => setFull(false)} />
          <LandscapeBottomBar {...seeking} isShown={areBarsShown} />
          <FullScreenGuard onLeave={() => setFull(false)} />
        </>
      ) : (
        <FullSwitchButton isShown={showFullSwitchButton} onPress={() => setFull(true)} />
      )}
      {isLoading && !hasFailed && !hasNoSource && !isSliding && <LoadingCover speed={playback.speed} />}
      {hasFailed && <RetryingCover />}
      {hasNoSource && <NoSourceCover />}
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
