import { Content, FlatList } from '#/components';
import { setDeleteSystemMessage } from '#/net/endpoints/messages';
import { isSuccess } from '#/net/returnCodes';
import { ignoreError } from '#/platform/ignoreError';
import { SwipeableRows } from '#/platform/views/SwipeableRow';
import { toastCenterShow } from '#/utils/toasts';
import { SystemNoticeRow } from './SystemNoticeRow';
import { useNotices } from './useNotices';

export default function SystemNoticeScreen() {
  const notices = useNotices('system');

  async function handleDelete(ID: number) {
    const answer = await setDeleteSystemMessage({ body: { ID }, showError: false }).catch(ignoreError);
    if (!isSuccess(answer)) return toastCenterShow({ message: '刪除失敗，請稍後再試' });
    notices.removeRows((notice) => notice.ID === ID);
    toastCenterShow({ message: '刪除成功' });
  }
  return (
    <Content>
      <SwipeableRows>
        <FlatList
          {...notices.listProps}
          renderItem={({ item }) => <SystemNoticeRow notice={item} onDelete={() => handleDelete(item.ID)} />}
        />
      </SwipeableRows>
    </Content>
  );
}
