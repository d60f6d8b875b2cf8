import { Text } from 'react-native';
import { FlatList, Icon, PageView, PressView } from '#/components';
import { downloadCloudFile, loadCloudFiles, previewFile } from '#/features/cloudFiles';
import { useRequest } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import { getCloudFile } from '#/net/endpoints/cloud';
import { useNetworkType } from '#/platform/connections/network';
import { useTitleFocus } from '#/platform/views/titleFocus';
import { useCloudInfo } from '#/store/selectors';
import { readFiles } from '#/store/slices/omuReducer';
import { useAppDispatch } from '#/store/store';
import { scalePx, scaleStyle } from '#/theme';
import { CloudHeader } from '../components/CloudHeader';
import { CloudFileActionBar } from './CloudFileActionBar';
import { CloudFileItem } from './CloudFileItem';
import { useFileChanges } from './useFileChanges';
import { useSelection } from './useSelection';

/** All files of one type from all folders. */
export default function CloudTypeScreen() {
  const navigation = useStackNavigation();
  const { label, FileType } = useParams('cloudType');
  const dispatch = useAppDispatch();
  const cloudInfo = useCloudInfo();
  const networkType = useNetworkType();
  const files = useRequest(
    async () => {
      // Loads the whole drive too, unless it is there, because only that includes the files' encryption keys.
      const [listing] = await Promise.all([
        getCloudFile({ body: { FileType } }),
        cloudInfo ?? dispatch(loadCloudFiles(networkType)),
      ]);
      return readFiles(listing.NetworkDiskFiles);
    },
    { key: FileType },
  );
  const list = files.value ?? [];
  const selection = useSelection(list);
  const changes = useFileChanges(() => {
    selection.end();
    files.reload();
  });

  const { isSelecting, isAll } = selection;
  const titleRef = useTitleFocus();
  return (
    <PageView isWhite headerHide>
      <CloudHeader
        bgColor="#fff"
        // The keys make new buttons, which the second tap of a double tap does not press.
        leftComponent={() =>
          isSelecting ? (
            <PressView key="all" hitSlop={12} onPress={selection.toggleAll}>
              <Text style={styles.text}>{isAll ? '取消全選' : '全選'}</Text>
            </PressView>
          ) : (
            <PressView
              isBack
              key="back"
              ref={titleRef}
              accessibilityLabel={`返回 ${label}`}
              hitSlop={12}
              style={styles.back}
              onPress={navigation.goBack}
            >
              <Icon name="back" size={scalePx(40)} color="#333" />
              <Text accessibilityRole="header" style={styles.title}>
                {label}
              </Text>
            </PressView>
          )
        }
        rightComponent={() => (
          <PressView
            key={isSelecting ? 'cancel' : 'edit'}
            hitSlop={12}
            onPress={isSelecting ? selection.end : selection.begin}
          >
            <Text style={styles.text}>{isSelecting ? '取消' : '編輯'}</Text>
          </PressView>
        )}
      />
      <FlatList
        data={list}
        isLoading={!files.value}
        hasFailed={files.hasFailed}
        onRetry={files.refresh}
        keyExtractor={({ ID }) => String(ID)}
        renderItem={({ item }) => (
          <CloudFileItem
            item={item}
            enableEdit={isSelecting}
            checked={selection.isSelected(item)}
            onChange={selection.toggle}
            onOpen={() => cloudInfo && previewFile(navigation, cloudInfo, item)}
          />
        )}
      />
      {isSelecting && (
        <CloudFileActionBar
          samePid={false}
          data={selection.selected}
          onConfirmDownLoad={([entry]) => entry && cloudInfo && downloadCloudFile(cloudInfo, entry)}
          onConfirmReName={changes.rename}
          onConfirmMove={changes.move}
          onConfirmDelete={changes.remove}
        />
      )}
    </PageView>
  );
}

const styles = scaleStyle({
  back: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { fontSize: 32, fontWeight: '600', color: '#333' },
  text: { fontSize: 28, color: '#333' },
});
