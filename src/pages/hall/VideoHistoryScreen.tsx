import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Alert, Content, FlatList, HeaderBarButton, PressView, SubmitButton, Toast } from '#/components';
import { useInfinityList } from '#/loading';
import { useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { VideoHistoryEntry } from '#/net/contract/hall';
import { postDeleteVideoHistory, postVideoHistorys } from '#/net/endpoints/hall';
import { expectSuccess } from '#/net/returnCodes';
import { useUserInfo } from '#/store/selectors';
import { scaleStyle } from '#/theme';
import { onEvent } from '#/utils/appEvents';
import { rowsWith } from '#/utils/lists';
import { CheckMark, coverOf, HistoryItem } from './history/HistoryItem';

interface FooterProps {
  isAllSelected: boolean;
  canDelete: boolean;
  onSelectAll: () => void;
  onDelete: () => void;
}

const Footer = ({ isAllSelected, canDelete, onSelectAll, onDelete }: FooterProps) => (
  <View style={styles.footer}>
    <PressView bounce={false} hitSlop={12} style={styles.all} onPress={onSelectAll}>
      <CheckMark isOn={isAllSelected} />
      <Text style={styles.label}>{isAllSelected ? '取消全選' : '全選'}</Text>
    </PressView>
    <SubmitButton
      isPure
      text="刪除"
      disable={!canDelete}
      buttonStyle={styles.button}
      textStyle={styles.buttonText}
      onPress={onDelete}
    />
  </View>
);

export default function VideoHistoryScreen() {
  const navigation = useStackNavigation();
  const UserID = useUserInfo().ID ?? 0;
  /** The selected IDs; undefined unless the list is in edit mode. */
  const [selection, setSelection] = useState<number[]>();
  const isFocused = useIsFocused();
  const history = useInfinityList(
    async ({ query: { pageNo, pageSize } }) => {
      if (pageNo === 1) setSelection(undefined);
      const { Data = [] } = await postVideoHistorys({ body: { pageNo, pageSize, limit: pageSize, offset: pageNo } });
      return { rows: rowsWith(Data, 'Video', 'Resource'), sent: Data };
    },
    { enabled: isFocused, keyOf: ({ ID }) => ID },
  );
  // On the way back from a programme, its playback position may be saved after the list has loaded.
  const showSaved = useEffectEvent(() => {
    if (isFocused && !selection) history.reload();
  });
  useEffect(() => onEvent('PLAY_HISTORY_SAVED', () => showSaved()), []);
  const allIDs = history.rows.map(({ ID }) => ID);
  // An empty list counts as all selected; entries selected one by one in another order do not.
  const isAllSelected = selection?.join() === allIDs.join();

  function press(entry: VideoHistoryEntry) {
    const { ID, Video, PlayTime } = entry;
    if (selection) {
      setSelection(selection.includes(ID) ? selection.filter((other) => other !== ID) : [...selection, ID]);
    } else {
      navigation.push('HallDetailScreen', {
        CurrentID: Video.ResourceID,
        SerialNO: Video.SerialNO,
        SeekTime: PlayTime,
        poster: coverOf(entry),
      });
    }
  }

  async function remove(IDs: number[]) {
    const deletion = () => postDeleteVideoHistory({ body: { IDs, UserID } }).then(expectSuccess);
    const done = await Toast.showLoadingWhile(() => attempt(deletion, '刪除失敗，請稍後再試'));
    if (done) {
      Toast.showSuccess('刪除成功');
      history.removeRows(({ ID }) => IDs.includes(ID));
    }
    // Also after a failure, since the entries may be deleted although the answer was lost.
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

const styles = scaleStyle({
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 28,
    paddingVertical: 18,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '$Divider',
  },
  all: { flexDirection: 'row', alignItems: 'center' },
  label: { fontSize: 30, color: '$BlackS' },
  button: { width: 280, height: 68 },
  buttonText: { fontSize: 30 },
});
