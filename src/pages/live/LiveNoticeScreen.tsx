import { FlatListPro, PageView, StateError, statusOf } from '#/components';
import { shelfPage } from '#/features/liveRoom';
import { getLiveProduct } from '#/net/endpoints/live';
import { useParams, useStackNavigation } from '#/navigation';
import type { PageRequest } from '#/loading';
import { LiveNoticeProductCard } from './notice/LiveNoticeProductCard';
import { NoticeCover } from './notice/NoticeCover';
import { NoticeTitle, ProductDivider } from './notice/NoticeTitle';
import { useLiveRecord } from './useLiveRecord';

export default function LiveNoticeScreen() {
  const id = useParams('liveNoticeInfo')?.id;
  return id ? <Notice id={id} /> : <PageView statusObj={{ status: StateError, tips: '頁面錯誤' }} />;
}

function Notice({ id }: { id: number | string }) {
  const navigation = useStackNavigation();
  const record = useLiveRecord({ id });
  const room = record.value;
  const share = {
    icon: 'share',
    accessibilityLabel: '分享',
    onPress: () => navigation.push('liveShare', { id }),
  } as const;

  const fetchProducts = async ({ query }: PageRequest) =>
    shelfPage(await getLiveProduct({ query: { ...query, liveId: id } }));

  return (
    <PageView headerObj={{ rightComponent: share }} statusObj={statusOf(record)}>
      {room && (
        <FlatListPro
          fetchRequest={fetchProducts}
          keyOf={({ id }) => id}
          numColumns={2}
          ListHeaderComponent={
            <>
              <NoticeCover room={room} />
              <NoticeTitle room={room} />
              <ProductDivider />
            </>
          }
          renderItem={({ item }) => <LiveNoticeProductCard product={item} anchorId={room.userId} />}
        />
      )}
    </PageView>
  );
}
