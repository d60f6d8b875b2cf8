import { Content, FlatList } from '#/components';
import { NoticeRow } from './NoticeRow';
import { useNotices } from './useNotices';

export default function CommentsScreen() {
  const notices = useNotices('comment');
  return (
    <Content>
      <FlatList
        {...notices.listProps}
        endsWhenEmpty
        renderItem={({ item }) => <NoticeRow notice={item} comment={item.Content || '暫無評論'} itemName={item.Name} />}
      />
    </Content>
  );
}
