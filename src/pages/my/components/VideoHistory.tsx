import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Image, PressView, Toast } from '#/components';
import { checkPlayRights } from '#/features/episodes';
import { SHORT_PLAYS, showLoadingIfSlow, watchedText } from '#/features/hall';
import { sharePending } from '#/loading';
import { useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { VideoHistoryEntry } from '#/net/contract/hall';
import { postHallDetailResource } from '#/net/endpoints/hall';
import { moderateScale, scalePx, themeMap } from '#/theme';
import { getResizeImgURL } from '#/utils/files/resizedImages';

type Navigation = ReturnType<typeof useStackNavigation>;

const shareOpening = sharePending<unknown>();

const coverOf = ({ Resource: { Preview } }: VideoHistoryEntry) => Preview && getResizeImgURL(Preview, 234, 90);

async function openProgramme(navigation: Navigation, record: VideoHistoryEntry) {
  const { PlayTime: SeekTime = 0, Video } = record;
  const { ID: CurrentEpisodeID, ResourceID, SerialNO } = Video;
  if (!(await checkPlayRights(ResourceID))) return;

  const load = () => postHallDetailResource({ body: { ID: ResourceID, Aes: 1 }, showError: false });
  const resource = (await attempt(load, '網絡異常，請稍後再試'))?.answer.Resource;
  if (!resource) return;
  if (!resource.Videos?.length) return Toast.showWarn('該影片已下架');
  // During the checks, the user may have left the screen or opened another programme.
  if (!navigation.isFocused()) return;
  const poster = coverOf(record);
  navigation.push('HallDetailScreen', { CurrentID: ResourceID, SerialNO, CurrentEpisodeID, SeekTime, poster });
}

/** Resumes a recently watched programme at the same episode. */
function handleDetail(navigation: Navigation, record: VideoHistoryEntry) {
  const { Video, Resource } = record;
  if (Resource.ClassifyID === SHORT_PLAYS) {
    // The player counts episodes from 0.
    const count = (Video.SerialNO || 1) - 1;
    navigation.navigate('ShortPlayWatchAll', { resourceId: Video.ResourceID, count, poster: Resource.Preview });
  } else {
    // A returned promise would disable the card during its check.
    void showLoadingIfSlow(() => shareOpening(record.ID, () => openProgramme(navigation, record)));
  }
}

export function VideoHistory({ list }: { list: readonly VideoHistoryEntry[] }) {
  const navigation = useStackNavigation();
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
      {list.map((record) => (
        <PressView key={record.ID} style={styles.tile} onPress={() => handleDetail(navigation, record)}>
          <View>
            <Image src={coverOf(record)} keepsBackground backgroundColor="#000" style={styles.cover} />
            <Text style={styles.progress}>{watchedText(record)}</Text>
          </View>
          <Text numberOfLines={1} style={styles.title}>
            {record.Resource.Name} 第{record.Video.SerialNO}集
          </Text>
        </PressView>
      ))}
    </ScrollView>
  );
}

const COVER_WIDTH = moderateScale(117);

const styles = StyleSheet.create({
  strip: { gap: moderateScale(4), paddingLeft: scalePx(28), paddingRight: moderateScale(5) },
  tile: { width: moderateScale(120), height: moderateScale(84) },
  cover: { width: COVER_WIDTH, height: (COVER_WIDTH * 9) / 16, borderRadius: scalePx(10) },
  progress: {
    position: 'absolute',
    left: scalePx(10),
    bottom: scalePx(8),
    fontSize: moderateScale(9),
    color: themeMap.$White,
    textShadowColor: 'rgba(0, 0, 0, 0.8)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
  title: { width: COVER_WIDTH, marginTop: scalePx(8), fontSize: moderateScale(10), color: themeMap.$BlackM },
});
