import { View } from 'react-native';
import { Empty, FlatList, HeaderBarButton } from '#/components';
import { useRequest } from '#/loading';
import { getItems } from '#/net/endpoints/items';
import type { SightChange } from '#/platform/list/List';
import { useViewer } from '#/store/logins';
import { scaleStyle } from '#/theme';
import { handleHideVideo } from '../adverts/playingAdvert';
import { type ChannelPageProps, kindOf } from '../channels/channel';
import { useListPage } from '../channels/useListPage';
import { useRefreshReport } from '../channels/useRefreshReport';
import { NewsLoading } from '../components/NewsLoading';
import { HotListHeader } from './blocks/HotListHeader';
import { FeedCard } from './FeedCard';
import { useFeed } from './useFeed';

async function requestHot(Offset: number) {
  const { List = [] } = await getItems({
    body: { Offset, Limit: 20, Conditions: { SortType: 1, Status: 2, CategoryType: 1, Label: 1 } },
  });
  return List;
}

/** The first page of the most read news is the ranking, and the second one the recommendations. */
async function requestHotLists() {
  const [hotList, recommendList] = await Promise.all([requestHot(1), requestHot(2)]);
  return { hotList, recommendList };
}

/** The rankings above the trending channel's feed. The feed waits for them, because they would push it down. */
function useHotLists(enabled: boolean) {
  const { value, isLoading, refresh } = useRequest(requestHotLists, { key: useViewer(), enabled });
  return { lists: value, isAwaited: isLoading && !value, refresh: () => enabled && refresh() };
}

function hideVideosOutOfSight({ changed }: { changed: SightChange[] }) {
  for (const { key, isViewable } of changed) if (!isViewable) handleHideVideo(key);
}

/** A video advert stops when less than 95% of it is visible, or less than 10% if it was never fully visible. */
const SIGHT = [95, 10].map((percent) => ({
  viewabilityConfig: { itemVisiblePercentThreshold: percent },
  onViewableItemsChanged: hideVideosOutOfSight,
}));

/** The channel page with a news feed. */
export function NewsFeed({ ref, newsCategoryItem: channel, onRequestFinish }: ChannelPageProps) {
  const feed = useFeed(channel);
  const hot = useHotLists(kindOf(channel) === 'hot');
  const page = useListPage(ref, () => {
    handleHideVideo();
    feed.refresh();
    hot.refresh();
  });
  useRefreshReport(feed, onRequestFinish);

  // An empty feed stays while it is refreshed.
  if ((feed.isLoading && !feed.refreshing) || hot.isAwaited) return <NewsLoading />;
  return (
    <FlatList
      {...feed.listProps}
      {...page}
      initialNumToRender={6}
      ListHeaderComponent={hot.lists && <HotListHeader {...hot.lists} />}
      ListEmptyComponent={<NothingNew onRestart={page.onRefresh} />}
      viewabilityConfigCallbackPairs={SIGHT}
      renderItem={({ item, index }) => <FeedCard row={item} index={index} />}
    />
  );
}

/** The message when there are no more news, also after a refresh. Its button starts again from page 1. */
const NothingNew = ({ onRestart }: { onRestart: () => void }) => (
  <View style={styles.nothing}>
    <Empty style={styles.empty} />
    <HeaderBarButton text="重新加載" onPress={onRestart} />
  </View>
);

const styles = scaleStyle({
  nothing: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 30 },
  empty: { flex: 0, flexBasis: 'auto' },
});
