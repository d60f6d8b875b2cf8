import { Text } from 'react-native';
import { FlatList, Icon, PageView, PressView, Toast } from '#/components';
import { addressOf } from '#/features/cloudFiles';
import { type InfinityList, useInfinityList } from '#/loading';
import { useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { CloudShare, NetworkDiskFile } from '#/net/contract/cloud';
import { deleteMyCloudShare, getMyCloudShare } from '#/net/endpoints/cloud';
import { expectSuccess } from '#/net/returnCodes';
import { scalePx, scaleStyle } from '#/theme';
import { copyWithToast } from '#/utils/text/copyWithToast';
import { CloudHeader } from '../components/CloudHeader';
import { CloudFileItem } from '../files/CloudFileItem';
import { type Selection, useSelection } from '../files/useSelection';
import { ShareButtons } from './ShareButtons';

interface CloudShareRowProps {
  item: CloudShare;
  checked: boolean;
  enableEdit: boolean;
  onClick: () => void;
}

/** Stands in for a file that was deleted after it had been shared. */
const GONE = { Name: '文件已刪除', FileType: 'file', Size: 0, Thumbnail: '' } as NetworkDiskFile;

/** A shared file with the date of the share and the time until it expires. */
const CloudShareRow = ({ item, checked, enableEdit, onClick }: CloudShareRowProps) => (
  <CloudFileItem
    item={{ ...(item.NetworkDiskFile ?? GONE), UpdatedAt: item.CreateAt }}
    expireTime={item.ExpireTime}
    checked={checked}
    enableEdit={enableEdit}
    onChange={onClick}
    onOpen={onClick}
  />
);

function CloudShareList({ shares, selection }: { shares: InfinityList<CloudShare>; selection: Selection<CloudShare> }) {
  const navigation = useStackNavigation();
  const open = ({ ID: id }: CloudShare) =>
    navigation.navigate('cloudShareDetail', {
      id,
      onChanged(ExpireTime) {
        const isChanged = ({ ID }: CloudShare) => ID === id;
        if (ExpireTime) shares.updateRows(isChanged, (share) => ({ ...share, ExpireTime }));
        else shares.removeRows(isChanged);
        shares.reload();
      },
    });
  return (
    <FlatList
      {...shares.listProps}
      renderItem={({ item }) => (
        <CloudShareRow
          item={item}
          enableEdit={selection.isSelecting}
          checked={selection.isSelected(item)}
          onClick={() => (selection.isSelecting ? selection.toggle(item) : open(item))}
        />
      )}
    />
  );
}

export default function CloudShareScreen() {
  const navigation = useStackNavigation();
  const shares = useInfinityList(
    async ({ query: { pageNo, pageSize } }) =>
      (await getMyCloudShare({ body: { Offset: pageNo, Limit: pageSize } })).Data,
    { keyOf: ({ ID }) => ID },
  );
  const selection = useSelection(shares.rows);
  const { isSelecting, isAll, selected } = selection;
  const selectAllText = isAll ? '取消全選' : '全選';
  const single = selected.length === 1 ? selected[0] : undefined;

  async function cancel() {
    const IDs = selected.map(({ ID }) => ID);
    selection.end();
    const send = () => deleteMyCloudShare({ body: { IDs } }).then(expectSuccess);
    const done = await attempt(send, '取消分享失敗，請稍後再試');
    if (done) {
      Toast.showSuccess('取消分享成功');
      shares.removeRows(({ ID }) => IDs.includes(ID));
    }
    // The list is reloaded even after an error, as the shares may have been cancelled although the answer was lost.
    shares.reload();
  }

  return (
    <PageView headerHide reachesEdge={false}>
      <CloudHeader
        title={selected.length ? `已选中${selected.length}条记录` : '雲分享'}
        // The keys make new buttons, which the second tap of a double tap does not press.
        leftComponent={() => (
          <PressView
            key={isSelecting ? 'cancel' : 'back'}
            isBack={!isSelecting}
            accessibilityLabel={isSelecting ? '取消編輯' : '返回'}
            hitSlop={12}
            onPress={isSelecting ? selection.end : navigation.goBack}
          >
            <Icon name={isSelecting ? 'close' : 'back'} size={scalePx(40)} color="#333" />
          </PressView>
        )}
        rightComponent={() => (
          <PressView
            key={isSelecting ? 'all' : 'edit'}
            hitSlop={12}
            onPress={isSelecting ? selection.toggleAll : selection.begin}
          >
            <Text style={styles.text}>{isSelecting ? selectAllText : '編輯'}</Text>
          </PressView>
        )}
      />
      <CloudShareList shares={shares} selection={selection} />
      {selected.length > 0 && (
        <ShareButtons
          onCancel={cancel}
          onCopy={single && (() => copyWithToast(`${addressOf(single)}   提取码：${single.SharePassword}`, '復制成功'))}
        />
      )}
    </PageView>
  );
}

const styles = scaleStyle({ text: { fontSize: 28, color: '#333' } });
