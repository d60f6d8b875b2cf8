import { StyleSheet, Text, View } from 'react-native';
import { Icon, Modal, PressView } from '#/components';
import { moderateScale, themeMap, windowWidth } from '#/theme';
import type { SubtitleUpload } from './useSubtitleUpload';

const GREEN = '#52c41a';

export function UploadSubtitlesModal({ upload }: { upload: SubtitleUpload }) {
  const { isVisible, episodeNumber, fileName, percent, close, askToCancel } = upload;
  const isDone = percent === 100;
  const color = isDone ? GREEN : themeMap.$Primary;
  return (
    <Modal
      coverScreen
      accessibilityLabel="上傳字幕"
      isVisible={isVisible}
      animationIn="fadeIn"
      backdropOpacity={0.25}
      style={styles.center}
      onBackButtonPress={close}
    >
      <View style={styles.dialog}>
        <PressView bounce={false} accessibilityHint="關閉" style={styles.row} onPress={close}>
          <Text style={styles.title}>字幕上傳（第{episodeNumber}集）</Text>
          <Icon name="close" size={moderateScale(18)} color={themeMap.$BlackL} />
        </PressView>
        <Text numberOfLines={2} style={styles.text}>
          {fileName}
        </Text>
        <View role="progressbar" aria-valuenow={percent} style={styles.row}>
          <View style={styles.track}>
            <View style={[styles.bar, { width: `${percent}%`, backgroundColor: color }]} />
          </View>
          <Text style={[styles.text, { color }]}>{percent}%</Text>
        </View>
        {isDone ? (
          <Text style={[styles.text, styles.foot, { color }]}>上傳成功</Text>
        ) : (
          <PressView hitSlop={10} style={styles.foot} onPress={askToCancel}>
            <Text style={[styles.text, { color }]}>取消上傳</Text>
          </PressView>
        )}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  center: { alignItems: 'center', justifyContent: 'center' },
  dialog: {
    width: windowWidth * 0.8,
    gap: moderateScale(14),
    padding: moderateScale(16),
    borderRadius: moderateScale(10),
    backgroundColor: '#fff',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: moderateScale(10) },
  title: { flex: 1, fontSize: moderateScale(16), fontWeight: '500', color: themeMap.$BlackS },
  text: { fontSize: moderateScale(14), color: themeMap.$BlackM },
  track: { flex: 1, overflow: 'hidden', borderRadius: 3, backgroundColor: themeMap.$PageBg },
  bar: { height: 6 },
  foot: { alignSelf: 'center' },
});
