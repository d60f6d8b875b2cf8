import { getShortPlayVideos } from '#/net/endpoints/hall';
import { expectSuccess } from '#/net/returnCodes';
import { getShortPlayWatchAllData } from './feedItem';

/** Loads all episodes of a short play: `data` for a pager, `videos` as sent by the service. */
export async function getShortCompleteData({ resourceId }: { resourceId: number }) {
  const { Resource } = expectSuccess(await getShortPlayVideos({ body: { ResourceID: resourceId } }));
  const videos = Resource?.Videos ?? [];
  return { data: Resource ? getShortPlayWatchAllData({ data: videos, resource: Resource }) : [], videos };
}
