import { Content, FlatList } from '#/components';
import { attempt } from '#/net/attempt';
import { setDeleteSystemMessage } from '#/net/endpoints/messages';
import { expectSuccess } from '#/net/returnCodes';
import { SwipeableWraps } from '#/platform/views/SwipeableWrap';
import { toastCenterShow } from '#/utils/toasts';
import { SystemNoticeRow } from './SystemNoticeRow';
import { useNotices } from './useNotices';

export default function SystemNoticeScreen() {
  const notices = useNotices('system');

  async function handleDelete(ID: number) {
    const request = () => setDeleteSystemMessage({ body: { ID }, showError: false }).then(expectSuccess);
    if (!(await attempt(request, '刪除失敗，請稍後再試'))) return;
    notices.removeRows((notice) => notice.ID === ID);
    toastCenterShow({ message: '刪除成功' });
  }
  return (
    <Content>
      <SwipeableWraps>
        <FlatList
          {...notices.listProps}
          endsWhenEmpty
          renderItem={({ item }) => <SystemNoticeRow notice={item} onDelete={() => handleDelete(item.ID)} />}
        />
      </SwipeableWraps>
    </Content>
  );
}
