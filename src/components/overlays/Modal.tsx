import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View, type ViewProps } from 'react-native';
import { onBackKey } from '#/platform/device/backKey';
import { holdFocus } from '#/platform/views/dialogFocus';
import { KeyboardAvoidingView } from '#/platform/views/keyboardViews';
import { Transition } from '#/platform/views/Transition';
import { useIsScreenInFront } from '#/navigation';
import { windowHeight } from '#/theme';
import { allowNextTap, isAccidentalTap, noteDialog, OpenDialogContext } from '../pressables/pressRules';
import { motions } from './motion';
import { OverlayPortal } from './overlayLayer';
import { countDialog } from './openDialogs';

/** Settings of a view go to the dialog. */
export interface ModalProps extends ViewProps {
  isVisible?: boolean;
  /** The user asks to close it, by a press beside it or the back key. */
  onClose?: () => void;
  /** `onClose` unless given. */
  onBackdropPress?: () => void;
  /** `onClose` unless given. */
  onBackButtonPress?: () => void;
  onModalShow?: () => void;
  /** The leaving animation has ended. */
  onModalHide?: () => void;
  animationIn?: 'slideInUp' | 'zoomIn' | 'fadeIn';
  /** `animationIn` backwards unless given; "none" lets it stand until it vanishes. */
  animationOut?: 'slideOutDown' | 'zoomOut' | 'fadeOut' | 'none';
  /** Milliseconds. */
  animationInTiming?: number;
  /** `animationInTiming` unless given, and 0 with "none". */
  animationOutTiming?: number;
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
}

/**
 * Content over a dimming backdrop, both of which come and go with `isVisible`. It belongs to the screen that draws it:
 * while another one is in front, it is hidden as it stands.
 */
export function Modal({
  isVisible = false,
  children,
  style,
  onClose,
  onBackdropPress = onClose,
  onBackButtonPress = onClose,
  onModalShow,
  onModalHide,
  animationIn = 'slideInUp',
  animationOut,
  animationInTiming = 300,
  animationOutTiming = animationOut === 'none' ? 0 : animationInTiming,
  slideDistance = windowHeight,
  leavesTouches = false,
  backdropOpacity = 0.5,
  fadesBackdrop = true,
  coverScreen = false,
  avoidKeyboard = true,
  ...rest
}: ModalProps) {
  const [isDrawn, setIsDrawn] = useState(isVisible);
  if (isVisible && !isDrawn) setIsDrawn(true);
  const dialog = useRef<View>(null);

  const isInFront = useIsScreenInFront();
  const isOnTop = isVisible && isInFront;
  const pressBack = useEffectEvent(() => {
    if (!isInFront) return false;
    onBackButtonPress?.();
    return true;
  });
  useEffect(() => {
    if (isVisible) return onBackKey(pressBack);
  }, [isVisible]);
  useEffect(() => {
    if (isVisible) return noteDialog();
  }, [isVisible]);

  useLayoutEffect(() => {
    if (isOnTop) return countDialog();
  }, [isOnTop]);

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
  const way = { isThere: isVisible, duration: isVisible ? animationInTiming : animationOutTiming };
  const modal = (
    <View
      pointerEvents={leavesTouches && !isVisible ? 'none' : 'box-none'}
      style={[styles.frame, coverScreen && !isInFront && styles.hidden]}
    >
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
          {isOnTop && <HeldFocus dialog={dialog} />}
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
  hidden: { display: 'none' },
  space: { flex: 1 },
  content: { flex: 1, justifyContent: 'center', outlineWidth: 0 },
});
