import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, Text } from 'react-native';
import { Content, Empty, Icon, LOAD_FAILED, PressView, StatusView } from '#/components';
import { LoadingVeil } from '#/features/hall';
import { postHallDetailResource } from '#/net/endpoints/hall';
import { expectSuccess } from '#/net/returnCodes';
import { useParams } from '#/navigation';
import { useRequest } from '#/loading';
import { moderateScale, themeMap } from '#/theme';
import { EpisodePages } from './subtitles/EpisodePages';
import { UploadSubtitlesModal } from './subtitles/UploadSubtitlesModal';
import { useSubtitleUpload } from './subtitles/useSubtitleUpload';

/** The episodes of a programme. Users can upload a subtitle file for each. */
export default function UploadSubtitlesScreen() {
  const { sourceId } = useParams('uploadSubtitles');
  const isFocused = useIsFocused();
  const {
    value: resource,
    isLoading,
    hasFailed,
    reload,
  } = useRequest(async () => expectSuccess(await postHallDetailResource({ body: { Aes: 1, ID: sourceId } })).Resource, {
    key: sourceId,
    enabled: isFocused && Boolean(sourceId),
  });
  const upload = useSubtitleUpload(sourceId);

  const withoutEpisodes = hasFailed ? <StatusView {...LOAD_FAILED} onPress={reload} /> : !isLoading && <Empty />;
  return (
    <Content
      style={styles.body}
      rightComponent={
        <PressView hitSlop={12} style={styles.refresh} onPress={() => sourceId && reload()}>
          <Icon name="refresh" size={moderateScale(15)} color={themeMap.$Primary} />
          <Text style={styles.refreshText}>刷新</Text>
        </PressView>
      }
    >
      {resource?.Videos?.length ? <EpisodePages resource={resource} onUpload={upload.pickFor} /> : withoutEpisodes}
      {isLoading && <LoadingVeil />}
      <UploadSubtitlesModal upload={upload} />
    </Content>
  );
}

const styles = StyleSheet.create({
  body: { backgroundColor: themeMap.$PageBg },
  refresh: { flexDirection: 'row', alignItems: 'center', gap: moderateScale(3) },
  refreshText: { fontSize: moderateScale(14), color: themeMap.$Primary },
});
