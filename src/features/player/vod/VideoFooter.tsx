import type { ReactNode } from 'react';
import { StyleSheet, Text, type TextStyle, View } from 'react-native';
import { PressView, PureSwitch } from '#/components';
import { moderateScale, primaryColor } from '#/theme';
import { getControlBarHeight, getFooterHeight, textOverVideo } from '../constants';
import { BarButton, FullScreenButton, PlayButton } from '../controls/BarButton';
import { ControlBar } from '../controls/ControlBar';
import { SeekRow, type SeekRowProps } from '../controls/SeekRow';
import { playerIcons } from '../icons';
import { VideoDefaultProgress } from '../VideoDefaultProgress';

interface VideoFooterProps extends SeekRowProps {
  barControlShow: boolean;
  isPlay: boolean;
  buffered: number;
  betweenDistance: number;
  onSwitchPlayStatus: () => void;
  onSwitchFullScreen: () => void;
  /** Content shown in full screen between the play and the full-screen button. */
  children: ReactNode;
}

/** The lower control bar; a thin progress line replaces it while it is hidden. */
export function VideoFooter({
  barControlShow,
  isPlay,
  buffered,
  betweenDistance,
  onSwitchPlayStatus,
  onSwitchFullScreen,
  children,
  ...seeking
}: VideoFooterProps) {
  const { isFull, currentTime, duration } = seeking;
  return (
    <>
      <View style={[styles.line, isFull && styles.fullLine]}>
        <VideoDefaultProgress
          disable={barControlShow}
          value={currentTime}
          buffered={buffered}
          maxValue={duration}
          height={moderateScale(isFull ? 2.5 : 1.5)}
          themeColor={primaryColor}
        />
      </View>
      <ControlBar
        edge="bottom"
        isShown={barControlShow}
        height={getFooterHeight(isFull)}
        style={[styles.bar, { paddingHorizontal: betweenDistance }]}
      >
        {isFull && (
          <View style={[styles.row, styles.seekRow]}>
            <SeekRow {...seeking} />
          </View>
        )}
        <View style={styles.row}>
          <PlayButton isFull={isFull} isPlay={isPlay} onPress={onSwitchPlayStatus} />
          {isFull ? children : <SeekRow {...seeking} />}
          <FullScreenButton isFull={isFull} onPress={onSwitchFullScreen} />
        </View>
      </ControlBar>
    </>
  );
}

interface FullScreenChoicesProps {
  hasNext: boolean;
  showSubtitleSwitch: boolean;
  haveSubtitles: boolean;
  doubleSpeed: number;
  resolutionRatio: string | undefined;
  onForwardNext: () => void;
  onShowSubtitlesChange: (isOn: boolean) => void;
  onDoubleSpeed: () => void;
  onDefinition: () => void;
}

export function FullScreenChoices({
  hasNext,
  showSubtitleSwitch,
  haveSubtitles,
  doubleSpeed,
  resolutionRatio = '標準',
  ...on
}: FullScreenChoicesProps) {
  return (
    <View style={[styles.row, styles.choices]}>
      <BarButton
        isFull
        icon={playerIcons.next}
        label="下一集"
        color={hasNext ? '#fff' : '#999'}
        onPress={on.onForwardNext}
      />
      {showSubtitleSwitch && (
        <PureSwitch
          accessibilityLabel="字幕"
          activeText="字幕"
          inActiveText="字幕"
          switchWidthMultiplier={2.2}
          containerStyle={styles.subtitles}
          value={haveSubtitles}
          onValueChange={on.onShowSubtitlesChange}
        />
      )}
      <View style={styles.free} />
      {doubleSpeed === 1 ? (
        <TextButton text="倍速" onPress={on.onDoubleSpeed} />
      ) : (
        <TextButton text={`${doubleSpeed.toFixed(1)}X`} style={styles.chosen} onPress={on.onDoubleSpeed} />
      )}
      <TextButton text={resolutionRatio} style={styles.quality} onPress={on.onDefinition} />
    </View>
  );
}

const TextButton = ({ text, style, onPress }: { text: string; style?: TextStyle; onPress: () => void }) => (
  <PressView feedback="none" onPress={onPress} style={styles.textButton}>
    <Text style={[styles.text, style]}>{text}</Text>
  </PressView>
);

const rowHeight = getControlBarHeight(true);

const styles = StyleSheet.create({
  line: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  fullLine: { left: moderateScale(55), right: moderateScale(55), opacity: 0.5 },
  bar: { justifyContent: 'flex-end' },
  row: { flexDirection: 'row', alignItems: 'center' },
  // Moves the track closer to the buttons below it.
  seekRow: { top: moderateScale(9), marginLeft: moderateScale(15), marginRight: moderateScale(13) },
  choices: { flex: 1, marginRight: moderateScale(7.5) },
  subtitles: { marginLeft: moderateScale(15) },
  free: { flex: 1 },
  textButton: {
    width: rowHeight + moderateScale(15),
    height: rowHeight,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { ...textOverVideo, fontSize: moderateScale(15) },
  chosen: { fontWeight: '600' },
  quality: { fontWeight: '600', color: primaryColor },
});
