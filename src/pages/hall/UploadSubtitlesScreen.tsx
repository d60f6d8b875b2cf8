import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { Content, Empty, Icon, LOAD_FAILED, Modal, PressView, StatusView } from '#/components';
import { LoadingVeil } from '#/features/hall';
import { useRequest } from '#/loading';
import { useParams } from '#/navigation';
import { postHallDetailResource } from '#/net/endpoints/hall';
import { expectSuccess } from '#/net/returnCodes';
import { moderateScale, themeMap, windowWidth } from '#/theme';
import { EpisodePages } from './subtitles/EpisodePages';
import { type SubtitleUpload, useSubtitleUpload } from './subtitles/useSubtitleUpload';

function UploadSubtitlesModal({ upload }: { upload: SubtitleUpload }) {
  const { isVisible, episodeNumber, fileName, percent, close, askToCancel } = upload;
  const isDone = percent === 100;
  const color = isDone ? '#52c41a' : themeMap.$Primary;
  return (
    <Modal
      coverScreen
      accessibilityLabel="上傳字幕"
      isVisible={isVisible}
      animationIn="fadeIn"
      backdropOpacity={0.25}
      style={styles.center}
      // Not `onClose`, as a tap beside the dialog must not close it.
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
        <View role="progressbar" aria-label="上傳進度" aria-valuenow={percent} style={styles.row}>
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

/** The episodes of a programme. Users can upload a subtitle file for each. */
export default function UploadSubtitlesScreen() {
  const { sourceId } = useParams('uploadSubtitles');
  const isFocused = useIsFocused();
  const load = async () => expectSuccess(await postHallDetailResource({ body: { Aes: 1, ID: sourceId } })).Resource;
  const { value, isLoading, hasFailed, refresh } = useRequest(load, {
    key: sourceId,
    enabled: isFocused && !!sourceId,
  });
  const upload = useSubtitleUpload(sourceId);

  const placeholder = hasFailed ? <StatusView {...LOAD_FAILED} onPress={refresh} /> : !isLoading && <Empty />;
  return (
    <Content
      style={styles.body}
      rightComponent={
        <PressView hitSlop={12} style={styles.refresh} onPress={() => sourceId && refresh()}>
          <Icon name="refresh" size={moderateScale(15)} color={themeMap.$Primary} />
          <Text style={styles.refreshText}>刷新</Text>
        </PressView>
      }
    >
      {value?.Videos?.length ? <EpisodePages resource={value} onUpload={upload.pickAndSend} /> : placeholder}
      {isLoading && <LoadingVeil />}
      <UploadSubtitlesModal upload={upload} />
    </Content>
  );
}

const styles = StyleSheet.create({
  body: { backgroundColor: themeMap.$PageBg },
  refresh: { flexDirection: 'row', alignItems: 'center', gap: moderateScale(3) },
  refreshText: { fontSize: moderateScale(14), color: themeMap.$Primary },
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
