import { StyleSheet, Text, View } from 'react-native';
import { Content, FlatList, PressView } from '#/components';
import { attempt } from '#/net/attempt';
import type { Notice } from '#/net/contract/messages';
import { setDeleteSystemMessage } from '#/net/endpoints/messages';
import { expectSuccess } from '#/net/returnCodes';
import { SwipeableWrap, SwipeableWraps } from '#/platform/views/SwipeableWrap';
import { useClockText } from '#/utils/hooks/useClockText';
import { timeFromNow } from '#/utils/time/timeFromNow';
import { toastCenterShow } from '#/utils/toasts';
import { moderateScale, themeMap } from '#/theme';
import { useNotices } from './useNotices';
import { CategoryIcon } from '../components/CategoryIcon';
import { NoticeHeading } from './NoticeRow';

/** The width of the delete button in points. */
const ACTION_WIDTH = 100;

const SystemNoticeRow = ({ notice, onDelete }: { notice: Notice; onDelete: () => void }) => (
  <SwipeableWrap
    actionsWidth={ACTION_WIDTH}
    renderActions={(close) => (
      <PressView
        bounce={false}
        style={styles.action}
        onPress={() => {
          close();
          onDelete();
        }}
      >
        <Text style={styles.actionText}>刪除</Text>
      </PressView>
    )}
  >
    <View style={styles.row}>
      <CategoryIcon name="systemNotice" size={36} />
      <View style={styles.body}>
        <NoticeHeading title="系統通知" time={useClockText(timeFromNow, notice.CreatedAt)} />
        <Text style={styles.text}>{notice.Content}</Text>
      </View>
    </View>
  </SwipeableWrap>
);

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

const styles = StyleSheet.create({
  action: { width: ACTION_WIDTH, alignItems: 'center', justifyContent: 'center', backgroundColor: themeMap.$Red },
  actionText: { fontSize: moderateScale(14), color: '#fff' },
  row: {
    flexDirection: 'row',
    gap: moderateScale(10),
    padding: moderateScale(15),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#e8e8e8',
    backgroundColor: '#fff',
  },
  body: { flex: 1, gap: moderateScale(6) },
  text: { fontSize: moderateScale(14), lineHeight: moderateScale(21), color: '#333' },
});
