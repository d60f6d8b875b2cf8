import { Text, View } from 'react-native';
import { Alert, Empty, FlatList, PressView } from '#/components';
import { reduxCloudFilesFinish, reduxCloudFilesUploading } from '#/store/slices/omuReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { scaleStyle } from '#/theme';
import { CloudTransmitItem } from './CloudTransmitItem';
import { getUploadProgress } from './uploadProgress';

/** The files being uploaded, then the finished ones. */
export function CloudTransmitList() {
  const dispatch = useAppDispatch();
  const {
    cloudFilesUploading: uploading = [],
    cloudFilesParts: parts = [],
    cloudFilesFinish: finished = [],
  } = useAppSelector(({ omuReducer }) => omuReducer);

  const handleDeleteUploading = () =>
    confirm('移除待上傳文件，不刪除已上傳的文件', () => dispatch(reduxCloudFilesUploading([])));
  const handleDeleteFinish = () =>
    confirm('僅移除上傳記錄，不刪除已上傳的文件', () => dispatch(reduxCloudFilesFinish([])));

  const rows = [
    { id: 'uploading', row: <Heading title="上傳中" count={uploading.length} onClear={handleDeleteUploading} /> },
    ...uploading.map((file, index) => {
      // The next file counts as waiting, even if its upload has begun while the first one is being registered.
      const progress = index === 0 ? getUploadProgress(parts, file.id) : 0;
      return { id: file.id, row: <CloudTransmitItem item={file} progress={progress} /> };
    }),
    { id: 'finished', row: <Heading title="已完成" count={finished.length} onClear={handleDeleteFinish} /> },
    // If the app was closed while a file was finishing, that file may be in both lists.
    ...finished.map((file) => ({ id: `${file.id} finished`, row: <CloudTransmitItem item={file} /> })),
  ];
  return (
    <FlatList
      data={rows}
      keyExtractor={({ id }) => id}
      // The headings are rows, too, so the list itself is never empty.
      ListFooterComponent={uploading.length || finished.length ? null : <Empty style={styles.empty} />}
      renderItem={({ item }) => item.row}
    />
  );
}

const confirm = (question: string, onPress: () => void) =>
  Alert.alert('溫馨提示', question, [
    { text: '取消', style: 'cancel' },
    { text: '確認', onPress },
  ]);

const Heading = ({ title, count, onClear }: { title: string; count: number; onClear: () => void }) => (
  <View style={styles.heading}>
    <Text accessibilityRole="header" style={styles.title}>{`${title} ${count}`}</Text>
    {count > 0 && (
      <PressView accessibilityLabel={`清空${title}`} hitSlop={12} onPress={onClear}>
        <Text style={styles.clear}>清空</Text>
      </PressView>
    )}
  </View>
);

const styles = scaleStyle({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 30,
    paddingTop: 30,
    paddingBottom: 12,
  },
  empty: { minHeight: 600 },
  title: { fontSize: 28, fontWeight: '600', color: '#333' },
  clear: { fontSize: 26, color: '#2695FF' },
});
