import { type ReactNode, type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from './Modal';

export interface ModalViewHandle {
  /** Closes the sheet as `visible` does, until that turns true anew; `onClosed` takes the place of `onDismiss`. */
  disMiss(onClosed?: () => void): void;
}

interface ModalViewProps {
  visible?: boolean;
  /** "none" tells at once that the sheet has come or gone, the others after 200 ms. */
  animationType?: 'none' | 'fade' | 'slide';
  onShow?: () => void;
  onDismiss?: () => void;
  /** The user asks to close, by a tap beside the sheet or the back key. */
  onRequestClose: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<ModalViewHandle>;
}

/** A sheet at the bottom edge, above all screens. It slides in; when it closes it stays to the end and vanishes. */
export function ModalView({
  visible = false,
  animationType = 'none',
  onShow,
  onDismiss,
  onRequestClose,
  style,
  children,
  ref,
}: ModalViewProps) {
  const { bottom } = useSafeAreaInsets();
  const [phase, setPhase] = useState<'closed' | 'open' | 'closing'>('closed');
  const [dismissal, setDismissal] = useState<{ onClosed?: () => void }>();
  const isWanted = visible && !dismissal;
  // Asked for again while it closes, it comes back once it has gone.
  if (phase === 'closed' && isWanted) setPhase('open');
  if (phase === 'open' && !isWanted) setPhase('closing');
  if (phase === 'closed' && !visible && dismissal) setDismissal(undefined);

  useImperativeHandle(ref, () => ({
    disMiss(onClosed) {
      if (phase !== 'closed') setDismissal({ onClosed });
    },
  }));
  const settle = useEffectEvent(() => {
    if (phase === 'open') return onShow?.();
    setPhase('closed');
    if (dismissal) dismissal.onClosed?.();
    else onDismiss?.();
  });
  const wait = useEffectEvent(() => {
    const timer = setTimeout(() => settle(), animationType === 'none' ? 0 : 200);
    return () => clearTimeout(timer);
  });
  useEffect(() => {
    if (phase !== 'closed') return wait();
  }, [phase]);

  if (phase === 'closed') return null;
  return (
    <Modal
      coverScreen
      isVisible
      style={styles.bottom}
      onBackdropPress={onRequestClose}
      onBackButtonPress={onRequestClose}
    >
      <View pointerEvents={phase === 'open' ? 'auto' : 'none'} style={[styles.sheet, style, { paddingBottom: bottom }]}>
        {children}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  bottom: { justifyContent: 'flex-end' },
  sheet: { backgroundColor: '#fff' },
});
