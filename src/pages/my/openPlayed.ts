import { Toast } from '#/components';
import type { VideoHistoryEntry } from '#/net/contract/hall';
import { postHallDetailResource } from '#/net/endpoints/hall';
import { checkPlayRights } from '#/features/episodes';
import { SHORT_PLAYS } from '#/features/hall';
import { ignoreError } from '#/platform/ignoreError';
import type { useStackNavigation } from '#/navigation';
import { sharePending } from '#/loading';

type Navigation = ReturnType<typeof useStackNavigation>;

const shareOpening = sharePending<unknown>();

async function openProgramme(navigation: Navigation, { PlayTime = 0, Video }: VideoHistoryEntry) {
  const { ID: CurrentEpisodeID, ResourceID, SerialNO } = Video;
  if (!(await checkPlayRights(ResourceID))) return;

  const { Resource } = await postHallDetailResource({ body: { ID: ResourceID, Aes: 1 } });
  if (!Resource) return;
  if (!Resource.Videos?.length) return Toast.showWarn('該影片已下架');
  // Both checks take a while, in which the user may have tapped another play or left.
  if (!navigation.isFocused()) return;
  navigation.push('HallDetailScreen', { CurrentID: ResourceID, SerialNO, CurrentEpisodeID, SeekTime: PlayTime });
}

/** Goes back to what was played, at the same episode. */
export function openPlayed(navigation: Navigation, record: VideoHistoryEntry) {
  const { ResourceID, SerialNO } = record.Video;
  if (record.Resource.ClassifyID === SHORT_PLAYS) {
    navigation.navigate('ShortPlayWatchAll', { resourceId: ResourceID, count: (SerialNO || 1) - 1 });
  } else {
    // The client tells the user of refusals; without an answer nothing opens.
    shareOpening(record.ID, () => openProgramme(navigation, record)).catch(ignoreError);
  }
}
