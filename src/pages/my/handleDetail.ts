import { Toast } from '#/components';
import type { VideoHistoryEntry } from '#/net/contract/hall';
import { postHallDetailResource } from '#/net/endpoints/hall';
import { checkPlayRights } from '#/features/episodes';
import { SHORT_PLAYS } from '#/features/hall';
import { reportError } from '#/platform/reportError';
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
  // During the checks, the user may have left the screen or opened another programme.
  if (!navigation.isFocused()) return;
  navigation.push('HallDetailScreen', { CurrentID: ResourceID, SerialNO, CurrentEpisodeID, SeekTime: PlayTime });
}

/** Resumes a recently watched programme at the same episode. */
export function handleDetail(navigation: Navigation, record: VideoHistoryEntry) {
  const { Video, Resource } = record;
  if (Resource.ClassifyID === SHORT_PLAYS) {
    const count = (Video.SerialNO || 1) - 1;
    navigation.navigate('ShortPlayWatchAll', { resourceId: Video.ResourceID, count, poster: Resource.Preview });
  } else {
    // Refusals are already shown to the user by the HTTP client; without a response, nothing opens.
    shareOpening(record.ID, () => openProgramme(navigation, record)).catch(reportError);
  }
}
