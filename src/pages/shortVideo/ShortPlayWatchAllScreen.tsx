import { setUnLockAllVideoUrlsAction } from '#/features/episodes';
import { type FeedItem, feedKey, getShortCompleteData, PagerScreen, useFeedList } from '#/features/shortVideo';
import { useAppDispatch } from '#/store/store';
import { useParams } from '#/utils/navigation';

/** All episodes of a short play, one page each. */
export default function ShortPlayWatchAllScreen() {
  const dispatch = useAppDispatch();
  const { resourceId, count } = useParams('ShortPlayWatchAll');

  async function getListData() {
    const { data, videos } = await getShortCompleteData({ resourceId });
    dispatch(setUnLockAllVideoUrlsAction({ arr: videos, id: resourceId }));
    return { rows: data, isEnd: true };
  }

  const list = useFeedList<FeedItem>(getListData, { keyOf: feedKey, key: [resourceId, count] });
  return <PagerScreen list={{ ...list, start: count }} />;
}
