import { FlatListPro, type FlatListProProps, PressCard, PressView } from '#/components';
import { IpItem } from '#/features/authorCard';
import { privateChatWith } from '#/features/chat';
import { ArticleItemTwo, VideoItemTwo } from '#/features/contentCards';
import { HallItemContainer, useOpenHallDetail } from '#/features/hall';
import type { PageRequest } from '#/loading';
import { useStackNavigation } from '#/navigation';
import type { ListedUser } from '#/net/contract/account';
import type { ContentItem } from '#/net/contract/items';
import { postUserInfoConditional } from '#/net/endpoints/account';
import { postHallResource } from '#/net/endpoints/hall';
import { getItems } from '#/net/endpoints/items';
import { useAppSelector } from '#/store/store';
import { scaleStyle } from '#/theme';
import type { ResultTab } from '../components/SearchResultTabs';

export const RESULT_TABS: ResultTab[] = [
  { title: '新聞', List: Articles },
  { title: '視頻', List: Videos },
  { title: '頭條號', List: Authors },
  { title: '放映廳', List: Programmes },
];

const paging = ({ query }: PageRequest) => ({ Offset: query.pageNo, Limit: query.pageSize });

const findItems = (ItemType: ContentItem['ItemType'], Title: string) => async (page: PageRequest) => {
  const Conditions = { SortType: 2, Status: 2, ItemType, Title, CategoryType: 1, CategoryKind: 5 };
  return (await getItems({ body: { ...paging(page), Conditions } })).List;
};

const findAuthors = (NickName: string) => async (page: PageRequest) =>
  (await postUserInfoConditional({ body: { ...paging(page), Condition: { NickName, AccountType: 2 } } })).UserList;

const findProgrammes = (Name: string) => async (page: PageRequest) =>
  (await postHallResource({ body: { ...paging(page), Conditon: { UpFlag: 1, Name } } })).Resources;

const SearchResultList = <Item extends { ID: number }>(props: Omit<FlatListProProps<Item>, 'keyOf'>) => (
  <FlatListPro keyOf={({ ID }) => ID} {...props} />
);

function Articles({ keyWord }: { keyWord: string }) {
  const navigation = useStackNavigation();
  return (
    <SearchResultList
      fetchRequest={findItems(1, keyWord)}
      renderItem={({ item }) => (
        <PressCard bounce={false} onPress={() => navigation.push('ArticleDetail', { ID: item.ID })}>
          <ArticleItemTwo item={item} showBorderBottom />
        </PressCard>
      )}
    />
  );
}

function Videos({ keyWord }: { keyWord: string }) {
  const navigation = useStackNavigation();
  const open = ({ ID }: ContentItem) => navigation.navigate('VideoDetail', { ID });
  return (
    <SearchResultList
      fetchRequest={findItems(2, keyWord)}
      renderItem={({ item }) => <VideoItemTwo item={item} showBorderBottom goToVideoDetail={open} />}
    />
  );
}

function Authors({ keyWord }: { keyWord: string }) {
  const navigation = useStackNavigation();
  // Results may lack the chat ID. The button 發私信 is shown only for followed people, whose records have it.
  const followed = useAppSelector(({ omuReducer }) => omuReducer.attentions);
  const chatWith = (item: ListedUser) => privateChatWith({ ...item, ...followed?.find(({ ID }) => ID === item.ID) });
  return (
    <SearchResultList
      fetchRequest={findAuthors(keyWord)}
      renderItem={({ item }) => {
        const open = () => navigation.navigate('SelfMedia', { ID: item.ID });
        return (
          <PressView bounce={false} accessibilityRole="link" onPress={open}>
            <IpItem
              item={item}
              goToDetail={open}
              onSendPrivateMessage={() => navigation.push('messagePrivateLetter', chatWith(item))}
            />
          </PressView>
        );
      }}
    />
  );
}

function Programmes({ keyWord }: { keyWord: string }) {
  const open = useOpenHallDetail();
  return (
    <SearchResultList
      fetchRequest={findProgrammes(keyWord)}
      numColumns={2}
      columnWrapperStyle={styles.pair}
      renderItem={({ item }) => (
        <PressView onPress={() => open(item)}>
          <HallItemContainer name={item.Name} cover={item.Preview} item={item} />
        </PressView>
      )}
    />
  );
}

const styles = scaleStyle({ pair: { justifyContent: 'space-between', marginTop: 16, paddingHorizontal: 24 } });
