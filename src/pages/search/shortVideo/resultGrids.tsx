import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { FlatListPro } from '#/components';
import { getEntertainmentLivePlayAppointAttrData, LIVE_STATUS } from '#/features/liveRoom';
import { feedPage, getListedVideos, getShortPlayAppointAttrData } from '#/features/shortVideo';
import type { FetchPage, PageRequest } from '#/loading';
import { postHallResource } from '#/net/endpoints/hall';
import { getLivePlayer } from '#/net/endpoints/live';
import { expectSuccess } from '#/net/returnCodes';
import { useViewer } from '#/store/logins';
import type { ResultTab } from '../components/SearchResultTabs';
import { GAP, LiveVideoItem, MicroVideoItem, ShortPlayItem } from './cards';

export const RESULT_TABS: ResultTab[] = [
  { title: '微視頻', List: ContentMicroVideo },
  { title: '影劇', List: ContentShortPlay },
  { title: '直播', List: ContentLivePlay },
];

function ContentMicroVideo({ keyWord }: { keyWord: string }) {
  return (
    <Grid pageSize={6} find={findVideos(keyWord)} card={(item) => <MicroVideoItem item={item} keyWord={keyWord} />} />
  );
}

function ContentShortPlay({ keyWord }: { keyWord: string }) {
  return <Grid pageSize={10} find={findPlays(keyWord)} card={(item) => <ShortPlayItem item={item} />} />;
}

function ContentLivePlay({ keyWord }: { keyWord: string }) {
  return <Grid pageSize={6} find={findRooms(keyWord)} card={(item) => <LiveVideoItem item={item} />} />;
}

const paging = ({ query }: PageRequest) => ({ Limit: query.pageSize, Offset: query.pageNo });

const findVideos = (Title: string) => (page: PageRequest) => {
  const Conditions = { CategoryType: 1, SortType: 1, CategoryKind: 2, Status: 2, Title };
  return getListedVideos({ ...paging(page), Conditions });
};

const findPlays = (Name: string) => async (page: PageRequest) => {
  const body = { ...paging(page), Condition: { Name }, ShowvideoURL: true };
  const answer = expectSuccess(await postHallResource({ body }));
  return feedPage(answer.Resources, getShortPlayAppointAttrData, page.query.pageNo, answer);
};

const findRooms = (theme: string) => async (page: PageRequest) => {
  const { data = [], count } = await getLivePlayer({
    query: { ...page.query, theme, status: LIVE_STATUS.living, focus: 1 },
  });
  return { rows: getEntertainmentLivePlayAppointAttrData(data), sent: data, total: count };
};

interface GridProps<Item> {
  pageSize: number;
  find: FetchPage<Item>;
  card: (item: Item) => ReactElement;
}

const Grid = <Item extends { id: number }>({ pageSize, find, card }: GridProps<Item>) => (
  <FlatListPro
    fetchRequest={find}
    extraData={useViewer()}
    pageSize={pageSize}
    keyOf={({ id }) => id}
    numColumns={2}
    columnWrapperStyle={styles.pair}
    renderItem={({ item }) => card(item)}
  />
);

const styles = StyleSheet.create({ pair: { justifyContent: 'space-between', marginTop: GAP } });
