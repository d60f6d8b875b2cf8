import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, type ViewProps } from 'react-native';
import { useIsScreenInFront } from '#/navigation';
import { onBackKey } from '#/platform/device/backKey';
import { hasScreenReader } from '#/platform/device/lessMotion';
import { KeyboardAvoidingView } from '#/platform/views/keyboardViews';
import { Transition } from '#/platform/views/Transition';
import { windowHeight } from '#/theme';
import { countsOnBackdrop, OpenDialogContext } from '../pressables/pressRules';
import { DialogFrame } from './DialogFrame';
import { motions } from './motion';
import { OverlayPortal } from './overlayLayer';

/** Props of a `View` apply to the dialog, not to its backdrop. */
export interface ModalProps extends ViewProps {
  isVisible?: boolean;
  /** Called when the user asks to close the modal, by a tap on the backdrop or with the back key. */
  onClose?: () => void;
  onBackdropPress?: () => void;
  onBackButtonPress?: () => void;
  onModalShow?: () => void;
  /** Called when the closing animation has ended. */
  onModalHide?: () => void;
  animationIn?: 'slideInUp' | 'zoomIn' | 'fadeIn';
  /** Defaults to the reverse of `animationIn`; with "none" the content stands still for `animationOutTiming`. */
  animationOut?: 'slideOutDown' | 'zoomOut' | 'fadeOut' | 'none';
  /** Duration of the opening animation in ms. */
  animationInTiming?: number;
  /** Duration of the closing animation in ms. Defaults to `animationInTiming`, or to 0 for "none". */
  animationOutTiming?: number;
  /** Distance of the slide animation in points; defaults to the window's height. */
  slideDistance?: number;
  /** Lets touches through to the screen below during the closing animation. */
  leavesTouches?: boolean;
  backdropOpacity?: number;
  /** `false` removes the backdrop at once when the modal closes, without fading it out. */
  fadesBackdrop?: boolean;
  /** Draws the modal above all screens instead of inside its parent view. */
  coverScreen?: boolean;
  /** `false` lets the keyboard cover the modal. */
  avoidKeyboard?: boolean;
}

/**
 * Content over a dimmed backdrop, shown while `isVisible` is true. A modal belongs to the screen that renders it, and
 * is hidden while another screen is in front.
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
  leavesTouches,
  backdropOpacity = 0.5,
  fadesBackdrop = true,
  coverScreen,
  avoidKeyboard = true,
  accessibilityLabel,
  ...rest
}: ModalProps) {
  /** Also true during the closing animation. */
  const [isDrawn, setIsDrawn] = useState(isVisible);
  // Read only when the modal opens: moving an open one to the overlay layer would empty its text fields.
  const [hadReader, setHadReader] = useState(hasScreenReader);
  if (isVisible && !isDrawn) {
    setIsDrawn(true);
    setHadReader(hasScreenReader());
  }

  const isInFront = useIsScreenInFront();
  const pressBack = useEffectEvent(() => {
    if (!isInFront) return false;
    onBackButtonPress?.();
    // Also without a handler: what the user cannot close keeps the screen below from going back.
    return true;
  });
  useEffect(() => {
    if (isVisible) return onBackKey(pressBack);
  }, [isVisible]);

  // A ref, since the buttons inside read it a frame after their press: the modal may have closed by then.
  const isOpen = useRef(isVisible);
  useLayoutEffect(() => {
    isOpen.current = isVisible;
    return () => void (isOpen.current = false);
  }, [isVisible]);

  function vanish() {
    setIsDrawn(false);
    onModalHide?.();
  }

  if (!isDrawn) return null;
  // A modal inside its screen is covered together with it, but TalkBack would still find the page below the modal.
  const isAbove = coverScreen || hadReader;
  const animation = isVisible ? animationIn : (animationOut ?? animationIn);
  const transition = { isThere: isVisible, duration: isVisible ? animationInTiming : animationOutTiming };
  const modal = (
    <DialogFrame
      isOpen={isVisible && isInFront}
      accessibilityLabel={accessibilityLabel}
      pointerEvents={leavesTouches && !isVisible ? 'none' : 'box-none'}
      style={isAbove && !isInFront && styles.hidden}
      onEscape={onBackButtonPress}
    >
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={isVisible ? (event) => countsOnBackdrop(event) && onBackdropPress?.() : undefined}
        style={StyleSheet.absoluteFill}
      >
        {backdropOpacity > 0 && (isVisible || fadesBackdrop) && (
          <Transition {...transition} away={motions.fadeIn()} style={[styles.space, dimming(backdropOpacity)]} />
        )}
      </Pressable>
      <KeyboardAvoidingView enabled={avoidKeyboard} behavior="padding" pointerEvents="box-none" style={styles.space}>
        <Transition
          {...rest}
          {...transition}
          pointerEvents={isVisible ? 'box-none' : 'none'}
          away={motions[animation](slideDistance)}
          onEnd={isVisible ? onModalShow : vanish}
          style={[styles.content, style]}
        >
          <OpenDialogContext value={isOpen}>{children}</OpenDialogContext>
        </Transition>
      </KeyboardAvoidingView>
    </DialogFrame>
  );
  return isAbove ? <OverlayPortal>{modal}</OverlayPortal> : modal;
}

const dimming = (opacity: number) => ({ backgroundColor: `rgba(0, 0, 0, ${opacity})` });

const styles = StyleSheet.create({
  hidden: { display: 'none' },
  space: { flex: 1 },
  content: { flex: 1, justifyContent: 'center' },
});
