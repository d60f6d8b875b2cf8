import { StyleSheet, Text, View } from 'react-native';
import { Content, FlatList, SwipeRow } from '#/components';
import { attempt } from '#/net/attempt';
import type { Notice } from '#/net/contract/messages';
import { setDeleteSystemMessage } from '#/net/endpoints/messages';
import { expectSuccess } from '#/net/returnCodes';
import { moderateScale, themeMap } from '#/theme';
import { useClockText } from '#/utils/hooks/useClockText';
import { timeFromNow } from '#/utils/time/timeFromNow';
import { toastCenterShow } from '#/utils/toasts';
import { categoryOf } from '../center/categories';
import { CategoryIcon } from '../components/CategoryIcon';
import { NoticeHeading } from './NoticeRow';
import { useNotices } from './useNotices';

/** The width of the delete button in points. */
const ACTION_WIDTH = 100;

function SystemNoticeRow({ notice, onDelete }: { notice: Notice; onDelete: () => void }) {
  const category = categoryOf('systemNotice');
  const time = useClockText(timeFromNow, notice.CreatedAt);
  return (
    <SwipeRow actionWidth={ACTION_WIDTH} actions={[{ text: '刪除', color: themeMap.$Red, onPress: onDelete }]}>
      {(accessibility) => (
        <View {...accessibility} style={styles.row}>
          <CategoryIcon category={category} size={36} />
          <View style={styles.body}>
            <NoticeHeading title={category.label} time={time} />
            <Text style={styles.text}>{notice.Content}</Text>
          </View>
        </View>
      )}
    </SwipeRow>
  );
}

export default function SystemNoticeScreen() {
  const notices = useNotices('systemNotice');

  async function handleDelete(ID: number) {
    const request = () => setDeleteSystemMessage({ body: { ID }, showError: false }).then(expectSuccess);
    if (!(await attempt(request, '刪除失敗，請稍後再試'))) return;
    notices.removeRows((notice) => notice.ID === ID);
    toastCenterShow({ message: '刪除成功' });
  }
  return (
    <Content>
      <FlatList
        {...notices.listProps}
        endsWhenEmpty
        renderItem={({ item }) => <SystemNoticeRow notice={item} onDelete={() => handleDelete(item.ID)} />}
      />
    </Content>
  );
}

const styles = StyleSheet.create({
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
