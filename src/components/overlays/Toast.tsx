import { useState } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { moderateScale, scaleStyle, themeMap } from '#/theme';
import { useDelayed } from '#/utils/hooks/hooks';
import { PressView } from '../pressables/PressView';
import { Loading } from './Loading';
import { Modal } from './Modal';
import { addOverlay, type OverlayNode, overlaySlot } from './overlayLayer';
import { TransientMessage } from './TransientMessage';

/** Milliseconds until the loading toast shows its cancel button. */
const CANCELABLE_AFTER = 5000;

const PLEASE_WAIT = '請稍後...';

interface ContainerProps {
  /** An empty text shows the spinner alone. */
  message?: string;
  /** Called by the cancel button or the back key; without it, the user has to wait. */
  onCancel?: () => void;
}

/** The loading toast: it blocks the whole screen, without dimming it, until it is hidden. */
export function Container({ message = PLEASE_WAIT, onCancel }: ContainerProps) {
  const [isLong, setLong] = useState(false);
  useDelayed(!!onCancel, CANCELABLE_AFTER, () => setLong(true));
  return (
    <Modal
      isVisible
      animationIn="zoomIn"
      backdropOpacity={0}
      accessibilityLabel={message || PLEASE_WAIT}
      onBackButtonPress={onCancel}
    >
      <View style={styles.box}>
        <Loading color={themeMap.$White} />
        {message !== '' && <Text style={styles.boxText}>{message}</Text>}
        {isLong && onCancel && (
          <PressView hitSlop={12} style={styles.cancel} onPress={onCancel}>
            <Text style={styles.cancelText}>取消</Text>
          </PressView>
        )}
      </View>
    </Modal>
  );
}

type MessageStyle = Pick<ViewStyle, 'backgroundColor'>;

const loadingSlot = overlaySlot();
let lastMessage: OverlayNode | undefined;
/** Hides the loading toast after its time limit; cleared whenever another toast is shown. */
let timer: ReturnType<typeof setTimeout> | undefined;

/** Shows a loading toast; a visible message stays. `destroy` of its node removes this toast, but not a later one. */
function showLoadingToast(message?: string, onCancel?: () => void) {
  clearTimeout(timer);
  return loadingSlot.show(<Container message={message} onCancel={onCancel} />);
}

/** Replaces the last message and the loading toast; an empty text only removes them. All types look the same. */
function showMessage(message: string, style?: MessageStyle) {
  clearTimeout(timer);
  loadingSlot.hide();
  lastMessage?.destroy();
  const toast = (
    <TransientMessage
      message={message}
      style={[styles.message, style]}
      textStyle={styles.messageText}
      minDuration={1850}
      motion="zoomIn"
      placement="center"
    />
  );
  // Callers get a node for an empty text, too.
  lastMessage = addOverlay(message ? toast : null);
  return lastMessage;
}

export const Toast = {
  show: (type: 'loading' | 'success' | 'info' | 'warning' | 'danger', message?: string, style?: MessageStyle) =>
    type === 'loading' ? showLoadingToast(message) : showMessage(message ?? '', style),
  /** A loading toast that hides itself after five seconds. */
  showLoading(message?: string) {
    const node = showLoadingToast(message);
    timer = setTimeout(node.destroy, 5000);
    return node;
  },
  /** A loading toast without a time limit. */
  showLongLoading: (message?: string) => showLoadingToast(message),
  /** Blocks the screen with a loading toast until the promise of `work` has settled. */
  showLoadingWhile<Result>(work: () => Promise<Result>, message?: string) {
    const node = showLoadingToast(message);
    return work().finally(node.destroy);
  },
  /** Like `showLoadingWhile`, for work that may take minutes: the user can cancel it, which aborts its signal. */
  showCancelableWhile<Result>(work: (signal: AbortSignal) => Promise<Result>, message?: string) {
    const stop = new AbortController();
    const node = showLoadingToast(message, () => stop.abort());
    return work(stop.signal).finally(node.destroy);
  },
  /** While `work` is pending, the visible loading toast shows `message` and a button that aborts the signal. */
  letCancelWhile<Result>(work: (signal: AbortSignal) => Promise<Result>, message: string) {
    const stop = new AbortController();
    return loadingSlot.changeWhile(<Container message={message} onCancel={() => stop.abort()} />, work(stop.signal));
  },
  showSuccess: showMessage,
  showInfo: showMessage,
  showWarn: showMessage,
  showError: showMessage,
  hideLoading() {
    clearTimeout(timer);
    loadingSlot.hide();
  },
};

// Browsers blur the page behind a toast, so that its text stays readable.
const shade = { backgroundColor: 'rgba(0, 0, 0, 0.5)', backdropFilter: 'blur(8px)' };

const styles = {
  ...scaleStyle({
    box: {
      width: 280,
      minHeight: 280,
      alignSelf: 'center',
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 8,
      ...shade,
    },
    boxText: { width: 240, marginTop: 30, fontSize: '$FontSizeL', textAlign: 'center', color: '$White' },
    cancel: {
      marginTop: 24,
      paddingHorizontal: 32,
      paddingVertical: 10,
      borderRadius: 30,
      backgroundColor: '#ffffff33',
    },
    cancelText: { fontSize: 26, color: '$White' },
  }),
  ...StyleSheet.create({
    message: { marginHorizontal: 20, padding: 12, borderRadius: 6, ...shade },
    messageText: { fontSize: moderateScale(14), textAlign: 'center', color: themeMap.$White },
  }),
};
