import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View, type ViewProps } from 'react-native';
import { onBackKey } from '#/platform/device/backKey';
import { holdFocus } from '#/platform/views/dialogFocus';
import { KeyboardAvoidingView } from '#/platform/views/keyboardViews';
import { Transition } from '#/platform/views/Transition';
import { windowHeight } from '#/theme';
import { isAccidentalTap, noteLayoutChange, allowNextTap } from '../pressables/accidentalTaps';
import { OpenDialogContext, useInFront } from '../pressables/useInFront';
import { motions } from './motion';
import { OverlayPortal } from './overlayLayer';
import { emitDialogClosing } from './dialogClosing';

/** Settings of a view go to the dialog. */
export interface ModalProps extends ViewProps {
  isVisible?: boolean;
  animationIn?: 'slideInUp' | 'zoomIn' | 'fadeIn';
  /** `animationIn` backwards unless given. */
  animationOut?: 'slideOutDown' | 'zoomOut' | 'fadeOut';
  /** Milliseconds, of both ways. */
  animationInTiming?: number;
  /** How far it slides; the window's height unless given. */
  slideDistance?: number;
  /** While it leaves, touches already reach what lies beneath. */
  leavesTouches?: boolean;
  backdropOpacity?: number;
  /** False lets the backdrop go at once when the modal closes. */
  fadesBackdrop?: boolean;
  /** Stands above all screens instead of filling the view that holds it. */
  coverScreen?: boolean;
  /** False lets the keyboard cover it. */
  avoidKeyboard?: boolean;
  onBackdropPress?: () => void;
  onBackButtonPress?: () => void;
  onModalShow?: () => void;
  /** The leaving animation has ended. */
  onModalHide?: () => void;
}

/** Content over a dimming backdrop, both of which come and go with `isVisible`. */
export function Modal({
  isVisible = false,
  children,
  style,
  animationIn = 'slideInUp',
  animationOut,
  animationInTiming = 300,
  slideDistance = windowHeight,
  leavesTouches = false,
  backdropOpacity = 0.5,
  fadesBackdrop = true,
  coverScreen = false,
  avoidKeyboard = true,
  onBackdropPress,
  onBackButtonPress,
  onModalShow,
  onModalHide,
  ...rest
}: ModalProps) {
  const [isDrawn, setIsDrawn] = useState(isVisible);
  if (isVisible && !isDrawn) setIsDrawn(true);
  const dialog = useRef<View>(null);

  const isInFront = useInFront();
  const pressBack = useEffectEvent(() => {
    // It is part of a screen that another one covers.
    if (!coverScreen && !isInFront()) return false;
    onBackButtonPress?.();
    return true;
  });
  useEffect(() => {
    if (isVisible) return onBackKey(pressBack);
  }, [isVisible]);
  useEffect(() => {
    if (!isVisible) return;
    noteLayoutChange();
    return () => {
      noteLayoutChange();
      emitDialogClosing();
    };
  }, [isVisible]);

  const isOpen = useRef(isVisible);
  useLayoutEffect(() => void (isOpen.current = isVisible), [isVisible]);

  function vanish() {
    setIsDrawn(false);
    onModalHide?.();
  }

  function pressBackdrop() {
    if (isAccidentalTap()) return;
    allowNextTap();
    onBackdropPress?.();
  }

  if (!isDrawn) return null;
  const way = { isThere: isVisible, duration: animationInTiming };
  const modal = (
    <View pointerEvents={leavesTouches && !isVisible ? 'none' : 'box-none'} style={styles.frame}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={isVisible ? pressBackdrop : undefined}
        style={StyleSheet.absoluteFill}
      >
        {backdropOpacity > 0 && (isVisible || fadesBackdrop) && (
          <Transition {...way} away={motions.fadeIn()} style={[styles.space, dimming(backdropOpacity)]} />
        )}
      </Pressable>
      <KeyboardAvoidingView enabled={avoidKeyboard} behavior="padding" pointerEvents="box-none" style={styles.space}>
        <Transition
          ref={dialog}
          role="dialog"
          aria-modal
          tabIndex={-1}
          {...rest}
          {...way}
          pointerEvents={isVisible ? 'box-none' : 'none'}
          away={motions[(!isVisible && animationOut) || animationIn](slideDistance)}
          onEnd={isVisible ? onModalShow : vanish}
          style={[styles.content, style]}
        >
          {isVisible && <HeldFocus dialog={dialog} />}
          <OpenDialogContext value={isOpen}>{children}</OpenDialogContext>
        </Transition>
      </KeyboardAvoidingView>
    </View>
  );
  return coverScreen ? <OverlayPortal>{modal}</OverlayPortal> : modal;
}

/** Lives inside the dialog, which is drawn later than the modal when it covers the screen. */
function HeldFocus({ dialog }: { dialog: RefObject<View | null> }) {
  useEffect(() => holdFocus(dialog.current), [dialog]);
  return null;
}

const dimming = (opacity: number) => ({ backgroundColor: `rgba(0, 0, 0, ${opacity})` });

const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, zIndex: 2, overflow: 'hidden' },
  space: { flex: 1 },
  content: { flex: 1, justifyContent: 'center', outlineWidth: 0 },
});
