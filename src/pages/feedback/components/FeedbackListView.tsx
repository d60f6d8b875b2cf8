import { FlatList } from '#/components';
import { getFeedbackList } from '#/net/endpoints/support';
import { useStackNavigation } from '#/navigation';
import { type PageRequest, useInfinityList } from '#/loading';
import { FeedbackRow } from './FeedbackRow';

async function fetchPage({ query: { pageNo, pageSize } }: PageRequest) {
  const { Feedbacks = [] } = await getFeedbackList({ body: { Offset: pageNo, Limit: pageSize } });
  return Feedbacks;
}

export function FeedbackListView() {
  const navigation = useStackNavigation();
  const entries = useInfinityList(fetchPage, { keyOf: ({ ID }) => ID });

  const handleGoDetail = (id: number) => navigation.navigate('FeedbackDetail', { id, callback: entries.refresh });

  return (
    <FlatList
      {...entries.listProps}
      renderItem={({ item }) => <FeedbackRow entry={item} onPress={() => handleGoDetail(item.ID)} />}
    />
  );
}
