import { FlatList } from '#/components';
import { useAuthRouter } from '#/features/account';
import { CardMicroNews, CardMicroVideo, isOwnItem } from '#/features/contentCards';
import { onViewMicroVideoPlay } from '#/features/shortVideo';
import { type PageRequest, useInfinityList } from '#/loading';
import type { NewsCategory } from '#/net/contract/items';
import { getItemsLockOrder, getRecommendItems } from '#/net/endpoints/items';
import { useViewer } from '#/store/logins';
import { useDeletedItems, useUserInfo } from '#/store/selectors';
import { windowWidth } from '#/theme';
import { type ChannelPageProps, kindOf } from '../channels/channel';
import { keepFirstPage } from '../channels/firstPages';
import { useListPage } from '../channels/useListPage';
import { useRefreshReport } from '../channels/useRefreshReport';
import { NewsLoading } from './NewsLoading';

const VIDEO_COLUMNS = 2;

async function fetchPosts(channel: NewsCategory, { query: { pageNo, pageSize } }: PageRequest) {
  const { ID: CategoryID, CategoryType, CategoryKind } = channel;
  const page = { Offset: pageNo, Limit: pageSize };
  const Conditions = { SortType: 1, Status: 2, CategoryID, CategoryType, CategoryKind };
  const { List = [] } = await (kindOf(channel) === 'microVideos'
    ? getItemsLockOrder({ body: { ...page, Conditions } })
    : getRecommendItems({ body: { ...page, CategoryID, CategoryKind, RecommendType: 4, RecommendKind: 1 } }));
  if (pageNo === 1) keepFirstPage({ ID: CategoryID, list: List });
  return List;
}

/** The channel page of users' posts: headlines in a list, or short videos in a grid. */
export default function TinyList({ ref, newsCategoryItem: channel, onRequestFinish }: ChannelPageProps) {
  const open = useAuthRouter();
  const myID = useUserInfo().ID;
  const posts = useInfinityList((request) => fetchPosts(channel, request), { key: useViewer(), keyOf: ({ ID }) => ID });
  const deleted = useDeletedItems();
  const page = useListPage(ref, posts.refresh);
  useRefreshReport(posts, onRequestFinish);

  const isGrid = kindOf(channel) === 'microVideos';
  // An empty list stays while it is refreshed. The grid shows the list's own spinner.
  if (!isGrid && posts.isLoading && !posts.refreshing) return <NewsLoading />;
  return (
    <FlatList
      {...posts.listProps}
      {...page}
      data={posts.rows.filter(({ ID }) => !deleted[ID])}
      numColumns={isGrid ? VIDEO_COLUMNS : 1}
      renderItem={({ item, index }) =>
        isGrid ? (
          <CardMicroVideo
            dataItem={item}
            index={index}
            width={windowWidth / VIDEO_COLUMNS}
            onClickCallback={() => onViewMicroVideoPlay({ item, isRecommend: false })}
          />
        ) : (
          <CardMicroNews
            dataItem={item}
            isMe={isOwnItem(item, myID)}
            onImage={item.UserID ? () => open('SelfMedia', { ID: item.UserID }) : undefined}
            onDeleted={() => posts.removeRows(({ ID }) => ID === item.ID)}
          />
        )
      }
    />
  );
}
