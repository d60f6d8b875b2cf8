import { useIsVip } from '#/features/account';
import { loadEpisodeAddresses, setUnLockAllVideoUrlsAction } from '#/features/episodes';
import { type FeedItem, feedKey, getShortCompleteData, PagerScreen, useFeedList } from '#/features/shortVideo';
import { useParams } from '#/navigation';
import { withRetry } from '#/net/withRetry';
import { reportError } from '#/platform/reportError';
import { useAppDispatch } from '#/store/store';
import { useUpdateEffect } from '#/utils/hooks/hooks';

/** The episodes of a short drama, swiped vertically. */
export default function ShortPlayWatchAllScreen() {
  const dispatch = useAppDispatch();
  const { resourceId, count: start = 0, poster } = useParams('ShortPlayWatchAll');

  async function getListData() {
    const { data, videos } = await getShortCompleteData({ resourceId });
    dispatch(setUnLockAllVideoUrlsAction({ arr: videos, id: resourceId }));
    const rows = data.map((row, index) => (index === start ? { ...row, openingCover: poster } : row));
    return { rows, isEnd: true };
  }

  // When the user buys a membership here, the addresses of the VIP episodes are loaded.
  const isVip = useIsVip();
  useUpdateEffect(() => {
    if (isVip) withRetry(() => dispatch(loadEpisodeAddresses(resourceId))).catch(reportError);
  }, [isVip]);

  const list = useFeedList<FeedItem>(getListData, { keyOf: feedKey, key: [resourceId, start] });
  return <PagerScreen list={{ ...list, poster, start }} />;
}
