import { PageView } from '#/components';
import { FeedbackListView } from './components/FeedbackListView';

export default function FeedbackListScreen() {
  return (
    <PageView isWhite>
      <FeedbackListView />
    </PageView>
  );
}
