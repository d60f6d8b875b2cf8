import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Alert, Content, FlatList, HeaderBarButton, Toast } from '#/components';
import { attempt } from '#/net/attempt';
import type { VideoHistoryEntry } from '#/net/contract/hall';
import { postDeleteVideoHistory, postVideoHistorys } from '#/net/endpoints/hall';
import { expectSuccess } from '#/net/returnCodes';
import { onEvent } from '#/utils/appEvents';
import { useUserInfo } from '#/store/selectors';
import { rowsWith } from '#/utils/lists';
import { useStackNavigation } from '#/navigation';
import { useInfinityList } from '#/loading';
import { Footer } from './history/Footer';
import { HistoryItem } from './history/HistoryItem';

/** The films and shows that the user has watched. */
export default function VideoHistoryScreen() {
  const navigation = useStackNavigation();
  const UserID = useUserInfo().ID ?? 0;
  /** The selected IDs; undefined unless the list is in edit mode. */
  const [selection, setSelection] = useState<number[]>();
  const history = useInfinityList(
    async ({ query: { pageNo, pageSize } }) => {
      if (pageNo === 1) setSelection(undefined);
      const { Data = [] } = await postVideoHistorys({ body: { pageNo, pageSize, limit: pageSize, offset: pageNo } });
      return { rows: rowsWith(Data, 'Video', 'Resource'), sent: Data };
    },
    { enabled: useIsFocused(), keyOf: ({ ID }) => ID },
  );
  // Reloads the list once the position has been saved, because it may have loaded before that.
  const showSaved = useEffectEvent(() => void (selection || history.reload()));
  useEffect(() => onEvent('PLAY_HISTORY_SAVED', () => showSaved()), []);
  const allIDs = history.rows.map(({ ID }) => ID);
  const isAllSelected = selection?.join() === allIDs.join();

  function press({ ID, Video, PlayTime }: VideoHistoryEntry) {
    if (selection)
      setSelection(selection.includes(ID) ? selection.filter((other) => other !== ID) : [...selection, ID]);
    else
      navigation.push('HallDetailScreen', {
        CurrentID: Video.ResourceID,
        SerialNO: Video.SerialNO,
        SeekTime: PlayTime,
      });
  }

  async function remove(IDs: number[]) {
    const deletion = () => postDeleteVideoHistory({ body: { IDs, UserID } }).then(expectSuccess);
    const done = await Toast.showLoadingWhile(() => attempt(deletion, '刪除失敗，請稍後再試'));
    if (done) Toast.showSuccess('刪除成功');
    history.reload();
  }

  const askToRemove = (IDs: number[]) =>
    Alert.alert('提示', '是否刪除選中的記錄', [
      { text: '取消', style: 'cancel' },
      { text: '確認', onPress: () => void remove(IDs) },
    ]);

  return (
    <Content
      rightComponent={
        <HeaderBarButton text={selection ? '取消' : '編輯'} onPress={() => setSelection(selection ? undefined : [])} />
      }
    >
      <FlatList
        {...history.listProps}
        extraData={selection}
        renderItem={({ item }) => (
          <HistoryItem entry={item} isSelected={selection?.includes(item.ID)} onPress={() => press(item)} />
        )}
      />
      {selection && (
        <Footer
          isAllSelected={isAllSelected}
          canDelete={selection.length > 0}
          onSelectAll={() => setSelection(isAllSelected ? [] : allIDs)}
          onDelete={() => askToRemove(selection)}
        />
      )}
    </Content>
  );
}
