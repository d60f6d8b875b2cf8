import { StyleSheet, Text, View } from 'react-native';
import { moderateScale } from '#/theme';
import { getControlBarHeight, textOverVideo } from '../constants';
import { BackButton, BarButton } from '../controls/BarButton';
import { ControlBar } from '../controls/ControlBar';
import { playerIcons } from '../icons';

interface VideoHeaderProps {
  barControlShow: boolean;
  isFull: boolean;
  betweenDistance: number;
  title?: string;
  subTitle?: string;
  onFullScreenOut: () => void;
  onScreenProjection: () => void;
  onSetting: () => void;
}

export function VideoHeader({ barControlShow, isFull, betweenDistance, title, subTitle, ...on }: VideoHeaderProps) {
  return (
    <ControlBar
      edge="top"
      isShown={barControlShow}
      height={getControlBarHeight(isFull)}
      style={[styles.row, { paddingHorizontal: betweenDistance }]}
    >
      <View style={[styles.row, styles.heading]}>
        {isFull && (
          <>
            <BackButton isFull onPress={on.onFullScreenOut} />
            {title ? <Text numberOfLines={1} style={styles.title}>{`《${title}》`}</Text> : null}
            {subTitle ? <Text style={styles.subTitle}>{subTitle}</Text> : null}
          </>
        )}
      </View>
      <BarButton icon={playerIcons.cast} label="投屏" isFull={isFull} onPress={on.onScreenProjection} />
      {isFull && <BarButton icon="settings" label="播放設置" isFull onPress={on.onSetting} />}
    </ControlBar>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  heading: { flex: 1, overflow: 'hidden' },
  title: { ...textOverVideo, flexShrink: 1, fontSize: moderateScale(16) },
  subTitle: { ...textOverVideo, marginLeft: moderateScale(10), fontSize: moderateScale(14) },
});
