import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Empty, FlatList, PageView, PressCard, statusUntil, TabContainer } from '#/components';
import { ArticleItemTwo, VideoItemTwo } from '#/features/contentCards';
import { type PageRequest, useHaveArrived, useInfinityList, useRequest } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import type { ContentItem } from '#/net/contract/items';
import { postGetUserInfo } from '#/net/endpoints/account';
import { getItems } from '#/net/endpoints/items';
import { expectSuccess } from '#/net/returnCodes';
import { useUserInfo } from '#/store/selectors';
import { themeMap } from '#/theme';
import { Profile } from './ip/Profile';

/** Oddly, the service takes the author's ID as `UserID`, and the visitor's own as `TargetID`. */
const getUserInfoIp = async (id: number, ownId: number) =>
  expectSuccess(await postGetUserInfo({ body: { UserID: id, TargetID: ownId } })).UserInfo;

/** An author's account. The user's own account is reloaded whenever the screen is focused, because it can be edited. */
function useAuthor(id: number) {
  const ownId = useUserInfo().ID ?? 0;
  const isFocused = useIsFocused();
  return useRequest(() => getUserInfoIp(id, ownId), { key: id, enabled: !!id && (isFocused || id !== ownId) });
}

const TABS = [{ text: 'news' }, { text: 'video' }] as const;
const NEWS_TAB = 0;

async function getWorks(id: number, tab: number, { query: { pageNo, pageSize } }: PageRequest) {
  const kind = tab === NEWS_TAB ? { ItemType: 1, Title: '', Category: '' } : { ItemType: 2, CategoryID: 0 };
  const Conditions = { Status: 2, SortType: 1, UserIDs: [id], CategoryType: 1, CategoryKind: 5, ...kind };
  const answer = expectSuccess(await getItems({ body: { Offset: pageNo, Limit: pageSize, Conditions } }));
  return { rows: answer.List, isEnd: pageNo >= (answer.TotalPage ?? 0) };
}

export default function IpProfileScreen() {
  const params = useParams('Ip') ?? {};
  const id = Number(params.id) || 0;
  const author = useAuthor(id);
  const account = author.value ?? { NickName: params.userName, Portrait: params.portrait };
  const [tab, setTab] = useState(NEWS_TAB);
  const works = useInfinityList((page) => getWorks(id, tab, page), {
    key: [id, tab],
    enabled: !!id,
    keyOf: ({ ID }) => ID,
  });
  const hasArrived = useHaveArrived([author, works]);

  function selectPage(index: number) {
    if (index !== tab) setTab(index);
    else if (id) works.refresh();
  }

  return (
    <PageView isWhite title={account.NickName ?? ''} statusObj={statusUntil(hasArrived)}>
      <FlatList
        {...works.listProps}
        keepsPlace
        ListHeaderComponent={
          <>
            <Profile id={id} account={account} onFollowChanged={author.reload} />
            <View style={styles.band} />
            <TabContainer pageList={TABS} selectPageIndex={tab} selectPage={selectPage} />
          </>
        }
        ListEmptyComponent={<Empty style={styles.empty} />}
        renderItem={({ item }) => (tab === NEWS_TAB ? <Article item={item} /> : <Video item={item} />)}
      />
    </PageView>
  );
}

function Article({ item }: { item: ContentItem }) {
  const navigation = useStackNavigation();
  return (
    <PressCard bounce={false} onPress={() => navigation.push('ArticleDetail', { ID: item.ID })}>
      <ArticleItemTwo item={item} showBorderBottom showFeedBack={false} />
    </PressCard>
  );
}

function Video({ item }: { item: ContentItem }) {
  const navigation = useStackNavigation();
  return (
    <VideoItemTwo item={item} showBorderBottom goToVideoDetail={({ ID }) => navigation.push('VideoDetail', { ID })} />
  );
}

const styles = StyleSheet.create({
  band: { height: 10, backgroundColor: themeMap.$PageBg },
  empty: { minHeight: 260 },
});
