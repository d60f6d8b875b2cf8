import { type Ref, useImperativeHandle, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { windowWidth } from '#/theme';
import { getReactRatio } from '#/utils/app/screen';
import { useLandscapeSize } from '#/utils/hooks/useLandscapeSize';
import { BackButton } from '../controls/BarButton';
import { ErrorCover, LoadingCover, NoSourceCover } from '../controls/covers';
import { useAutoHide } from '../controls/useAutoHide';
import { VideoLockScreen } from '../controls/VideoLockScreen';
import { FullScreenGuard, turnScreen, useFullScreen } from '../fullScreen';
import type { VideoQualityOption } from '../playAddress';
import { type ForwardedProps, TencentVodPlayerView, type VodSource, type VodViewHandle } from '../TencentVodPlayerView';
import { nextEpisode } from './nextEpisode';
import { ResumeButton, SlideTimeNotice } from './overlays';
import { PanelDoubleSpeed, PanelResolutionRatio, PanelSetting } from './panels';
import { SubtitleLine } from './SubtitleLine';
import { useSubtitleSwitch } from './useSubtitleSwitch';
import { useVodPlayback, type VodEvents } from './useVodPlayback';
import { FullScreenChoices, VideoFooter } from './VideoFooter';
import { VideoGestureHandlerControl } from './VideoGestureHandlerControl';
import { VideoHeader } from './VideoHeader';

/** `play(true)` starts and `play()` pauses, and the controls follow; `pause` leaves them unchanged. */
export interface VodPlayerHandle extends VodViewHandle {
  /** Whether the video stands at its end, from where `play` starts it over. */
  readonly hasEnded: boolean;
  play(isPlaying?: boolean): void;
  onFullScreenOut(): Promise<void>;
}

interface VodPlayerProps<Episode> extends VodEvents, ForwardedProps {
  ref?: Ref<VodPlayerHandle>;
  /** Id under which the user's choice about subtitles is stored. */
  id: string;
  source: VodSource;
  /** Pauses the video until it has loaded. To wait for the user instead, set `source.autoPlay` to false. */
  paused?: boolean;
  /** Initial speed; has to be one of those in the speed panel. */
  rate?: number;
  /** Initial settings, which the user can change; `renderMode` 0 fills the view. */
  renderMode?: 0 | 1;
  mute?: boolean;
  loop?: boolean;
  quality?: VideoQualityOption[];
  videos?: Episode[];
  serialNO?: number;
  title?: string;
  subTitle?: string;
  /** Address of an SRT or VTT subtitle file. */
  subtitleSource?: string;
  showSubtitleSwitch?: boolean;
  /** Free space in full screen: the first value at both sides, the second one at the bottom. */
  fixedStatusTop?: number;
  fixedStatusBottom?: number;
  /** Side margin of the controls in full screen. */
  betweenDistance?: number;
  isBack?: boolean;
  showNoSourcePlaceholder?: boolean;
  style?: StyleProp<ViewStyle>;
  onBack?: () => void;
  /** Called when the next episode has to start; the owner passes a new source. */
  onNextPlay?: (next: { item: Episode; index: number }) => void;
  onFullScreen?: (isFull: boolean) => void;
  /** Called by the cast button, after full screen has closed. */
  onScreenProjection?: (cast: { isFull: boolean; source: string; current: number }) => void;
}

/** The full player for films and news videos. Its elements are ordered by layer, from bottom to top. */
export function VodPlayer<Episode extends { SerialNO?: number }>({
  ref,
  id,
  quality = [],
  videos = [],
  serialNO = 1,
  subtitleSource,
  showSubtitleSwitch = true,
  fixedStatusTop = 0,
  fixedStatusBottom = 0,
  betweenDistance = 0,
  isBack = true,
  maxBufferSize = 5,
  maxPreloadSize = 1,
  ...props
}: VodPlayerProps<Episode>) {
  const [rate, setRate] = useState(props.rate ?? 1);
  const [settings, setSettings] = useState({ fills: props.renderMode === 0, mute: !!props.mute, loop: !!props.loop });
  const [haveSubtitles, setHaveSubtitles] = useSubtitleSwitch(id);

  const next = nextEpisode(videos, serialNO);
  const playNext = () => next && props.onNextPlay?.(next);
  const { view, ...playback } = useVodPlayback(props.source, quality, {
    ...props,
    onPlayEnd() {
      props.onPlayEnd?.();
      playNext();
    },
  });
  const { source, position, duration, isLoading, hasFailed, isPlaying, togglePlay } = playback;
  // After a change of quality the film goes on where it was, and its poster would cover that.
  const isContinued = source.startTime !== (props.source.startTime ?? 0);

  const [panel, setPanel] = useState<'speed' | 'quality' | 'settings'>();
  const [slideTime, setSlideTime] = useState<number>();
  const isSliding = slideTime !== undefined;
  // The bars are hidden some seconds after the video has loaded, as the lower one is missing until then.
  const [wantsBars, showBars] = useAutoHide(true, isSliding || panel !== undefined || !duration);
  const areBarsShown = wantsBars && !panel;
  const propsOfPanel = (name: typeof panel) => ({ isShown: panel === name, onClose: () => setPanel(undefined) });

  const isFull = useFullScreen((full) => {
    setPanel(undefined);
    showBars(true);
    props.onFullScreen?.(full);
  });
  const leaveFullScreen = () => turnScreen(false);
  const landscape = useLandscapeSize();
  const size = isFull
    ? { width: landscape.width - 2 * fixedStatusTop, height: landscape.height - fixedStatusBottom }
    : { width: windowWidth, height: getReactRatio() };
  const bars = { barControlShow: areBarsShown, isFull, betweenDistance: isFull ? betweenDistance : 0 };

  function seek(seconds: number) {
    setSlideTime(undefined);
    playback.seek(seconds);
  }
  async function cast() {
    if (isFull) await leaveFullScreen();
    props.onScreenProjection?.({ isFull, source: source.url, current: position });
  }

  useImperativeHandle(ref, () => ({
    // Set by now, as React sets the refs of children first.
    ...view.current!,
    hasEnded: playback.hasEnded,
    play: (value = false) => playback.play(value),
    onFullScreenOut: leaveFullScreen,
  }));

  const hasNoSource = !source.url && props.showNoSourcePlaceholder;
  return (
    <View style={[styles.player, size, isFull && styles.full, props.style]}>
      <TencentVodPlayerView
        {...playback.events}
        ref={view}
        source={source}
        paused={playback.paused}
        rate={rate}
        renderMode={settings.fills ? 0 : 1}
        mute={settings.mute}
        loop={settings.loop}
        poster={isContinued ? undefined : props.poster}
        mediaType={props.mediaType}
        mirror={props.mirror}
        rotation={props.rotation}
        bitrateIndex={props.bitrateIndex}
        maxBufferSize={maxBufferSize}
        maxPreloadSize={maxPreloadSize}
        style={StyleSheet.absoluteFill}
      />
      {subtitleSource && haveSubtitles ? (
        <SubtitleLine address={subtitleSource} position={position} isFull={isFull} areBarsShown={areBarsShown} />
      ) : null}
      {isSliding && <SlideTimeNotice time={slideTime} duration={duration} isFull={isFull} />}
      {isLoading && source.url !== '' && !isSliding && (
        <LoadingCover isShaded speed={playback.speed} fontSize={isFull ? 15 : 13} />
      )}
      <VideoGestureHandlerControl
        size={size}
        isFull={isFull}
        position={position}
        duration={duration}
        onTap={() => showBars(!wantsBars)}
        onDoubleTap={togglePlay}
        onSlide={setSlideTime}
        onSeek={seek}
      />
      {!isPlaying && !isLoading && !isSliding && !hasFailed && <ResumeButton isFull={isFull} onPress={togglePlay} />}
      <VideoHeader
        {...bars}
        title={props.title}
        subTitle={props.subTitle}
        onFullScreenOut={leaveFullScreen}
        onScreenProjection={cast}
        onSetting={() => setPanel('settings')}
      />
      {duration > 0 && (
        <VideoFooter
          {...bars}
          isPlay={isPlaying}
          currentTime={slideTime ?? position}
          buffered={playback.buffered}
          duration={duration}
          onSlide={setSlideTime}
          onSeek={seek}
          onSwitchPlayStatus={togglePlay}
          onSwitchFullScreen={() => turnScreen(!isFull)}
        >
          <FullScreenChoices
            hasNext={next !== undefined}
            showSubtitleSwitch={showSubtitleSwitch}
            haveSubtitles={haveSubtitles}
            doubleSpeed={rate}
            resolutionRatio={playback.qualityLabel}
            onForwardNext={playNext}
            onShowSubtitlesChange={setHaveSubtitles}
            onDoubleSpeed={() => setPanel('speed')}
            // With a single quality there is no panel, but the bars hide as they do for one.
            onDefinition={() => (quality.length > 1 ? setPanel('quality') : showBars(false))}
          />
        </VideoFooter>
      )}
      {isFull && (
        <>
          <VideoLockScreen barControlShow={areBarsShown} betweenDistance={betweenDistance} />
          <PanelDoubleSpeed {...propsOfPanel('speed')} value={rate} onSelectChange={setRate} />
          <PanelResolutionRatio
            {...propsOfPanel('quality')}
            quality={quality}
            value={playback.qualityLabel}
            onSelectChange={playback.chooseQuality}
          />
          <PanelSetting {...propsOfPanel('settings')} value={settings} onSelectChange={setSettings} />
          <FullScreenGuard onLeave={leaveFullScreen} />
        </>
      )}
      {hasFailed && <ErrorCover onRetry={playback.retry} />}
      {hasNoSource && <NoSourceCover />}
      {/* In full screen the header has a back button, which only these two covers hide. */}
      {(isFull ? hasFailed || hasNoSource : isBack) && (
        <BackButton
          isFull={isFull}
          onPress={isFull ? leaveFullScreen : props.onBack}
          style={[styles.back, { left: bars.betweenDistance }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  player: { overflow: 'hidden', backgroundColor: '#000', userSelect: 'none' },
  full: { alignSelf: 'center' },
  back: { position: 'absolute', top: 0 },
});
