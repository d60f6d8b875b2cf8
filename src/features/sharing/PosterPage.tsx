import { type ReactNode, useRef } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { PageView, PressView, StateError, statusOf, Toast, useLocked } from '#/components';
import { reportError } from '#/platform/reportError';
import { captureView } from '#/platform/views/capture';
import { scaleStyle } from '#/theme';
import { saveImageToAlbum } from '#/utils/files/saveImageToAlbum';
import { onShareImage } from './share';

interface PosterPageProps {
  /** The request for the poster's content; undefined when the page was opened without an id. */
  subject: Parameters<typeof statusOf>[0] | undefined;
  /** Called with the address of the captured picture. */
  onShare?: (url: string) => Promise<unknown>;
  children: ReactNode;
}

const NO_SUBJECT = { status: StateError, tips: '頁面錯誤' } as const;

const save = (url: string) =>
  saveImageToAlbum(url).then(
    () => Toast.showSuccess('圖片保存成功'),
    (failure: Error) => Toast.showError(failure.message),
  );

const share = (url: string) => onShareImage({ url });

/** A poster with buttons to save and share it as a picture. */
export function PosterPage({ subject, onShare = share, children }: PosterPageProps) {
  const poster = useRef<View>(null);
  const captureAnd = useLocked((use: (url: string) => Promise<unknown>) =>
    captureView(poster).then(use).catch(reportError),
  );

  const status = subject ? statusOf({ ...subject, reason: subject.reason || '網絡錯誤' }) : NO_SUBJECT;
  return (
    <PageView title="分享海報" statusObj={status}>
      <ScrollView contentContainerStyle={styles.page}>
        {/* `collapsable={false}`, since Android can only capture views that were not optimised away. */}
        <View ref={poster} collapsable={false} role="figure" accessibilityLabel="海報">
          {children}
        </View>
        <View style={styles.buttons}>
          <PressView style={[styles.button, styles.save]} onPress={() => captureAnd(save)}>
            <Text style={styles.text}>保存到相冊</Text>
          </PressView>
          <PressView style={styles.button} onPress={() => captureAnd(onShare)}>
            <Text style={styles.text}>分享給好友</Text>
          </PressView>
        </View>
      </ScrollView>
    </PageView>
  );
}

const styles = scaleStyle({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 30, paddingVertical: 30 },
  buttons: { gap: 22 },
  button: {
    width: 536,
    height: 78,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 39,
    backgroundColor: '$BlackS',
  },
  save: { backgroundColor: '$Primary' },
  text: { fontSize: 28, color: '$White' },
});
