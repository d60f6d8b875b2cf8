import { FlatList, PageView } from '#/components';
import { type PageRequest, useInfinityList } from '#/loading';
import { useStackNavigation } from '#/navigation';
import { getFeedbackList } from '#/net/endpoints/support';
import { FeedbackRow } from './components/FeedbackRow';
import { READ } from './feedbackEntry';

const fetchPage = async ({ query }: PageRequest) =>
  (await getFeedbackList({ body: { Offset: query.pageNo, Limit: query.pageSize } })).Feedbacks;

function FeedbackListView() {
  const navigation = useStackNavigation();
  const entries = useInfinityList(fetchPage, { keyOf: ({ ID }) => ID });

  const handleGoDetail = (id: number) =>
    navigation.navigate('FeedbackDetail', {
      id,
      callback() {
        entries.updateRows(
          ({ ID }) => ID === id,
          (entry) => ({ ...entry, ReadStatus: READ }),
        );
        entries.reload();
      },
    });

  return (
    <FlatList
      {...entries.listProps}
      renderItem={({ item }) => <FeedbackRow entry={item} onPress={() => handleGoDetail(item.ID)} />}
    />
  );
}

export default function FeedbackListScreen() {
  return (
    <PageView isWhite>
      <FeedbackListView />
    </PageView>
  );
}
