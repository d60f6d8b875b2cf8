import { Content, FlatList } from '#/components';
import { NoticeRow } from './NoticeRow';
import { useNotices } from './useNotices';

export default function LikesScreen() {
  const notices = useNotices('like');
  return (
    <Content>
      <FlatList
        {...notices.listProps}
        endsWhenEmpty
        renderItem={({ item }) => <NoticeRow notice={item} itemName={item.Name || '暫無標題'} />}
      />
    </Content>
  );
}
