import { useRef } from 'react';
import { ScrollView, Text, type View } from 'react-native';
import { PageView, PressView, StateError, statusOf, Toast } from '#/components';
import { ModalShare, onShareImage } from '#/features/sharing';
import { getLivePlayerInfo } from '#/net/endpoints/live';
import { captureView } from '#/platform/views/capture';
import { ignoreError } from '#/platform/ignoreError';
import { useParams } from '#/utils/navigation';
import { useRequest } from '#/utils/loading/requests';
import { saveImageToAlbum } from '#/utils/files/saveImageToAlbum';
import { scaleStyle } from '#/utils/theme';
import { Poster } from './poster/Poster';

const save = (url: string) =>
  saveImageToAlbum(url).then(
    () => Toast.showSuccess('圖片保存成功'),
    (failure: Error) => Toast.showError(failure.message),
  );

/** Every row of the app's sheet leads on to the system's. */
async function handleShareImage(url: string) {
  await ModalShare.show();
  await onShareImage({ url });
}

export default function LiveShareScreen() {
  const id = useParams('liveShare')?.id ?? '';
  const record = useRequest(() => getLivePlayerInfo({ params: { id } }), { key: id, enabled: !!id });
  const poster = useRef<View>(null);
  const snapshot = (handOn: (url: string) => unknown) => captureView(poster).then(handOn).catch(ignoreError);

  const status = statusOf(record);
  return (
    <PageView
      headerObj={{ centerComponent: { text: '分享海報' } }}
      statusObj={
        id
          ? status && { ...status, ...(record.hasFailed && { tips: '網絡錯誤' }) }
          : { status: StateError, tips: '頁面錯誤' }
      }
    >
      {record.value && (
        <ScrollView contentContainerStyle={styles.page}>
          <Poster ref={poster} room={record.value} />
          <PressView style={[styles.button, styles.save]} onPress={() => snapshot(save)}>
            <Text style={styles.text}>保存到相冊</Text>
          </PressView>
          <PressView style={styles.button} onPress={() => snapshot(handleShareImage)}>
            <Text style={styles.text}>分享給好友</Text>
          </PressView>
        </ScrollView>
      )}
    </PageView>
  );
}

const styles = scaleStyle({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 30, paddingVertical: 40 },
  button: {
    width: 536,
    height: 78,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 39,
    backgroundColor: '$BlackS',
  },
  save: { marginTop: 30, backgroundColor: '$Primary' },
  text: { fontSize: 30, color: '$White' },
});
