import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, View, type ViewProps } from 'react-native';
import { onBackKey } from '#/platform/backKey';
import { holdFocus } from '#/platform/dialogFocus';
import { KeyboardAvoidingView } from '#/platform/keyboardViews';
import { windowHeight } from '#/utils/theme';
import { motions, move } from './motion';
import { OverlayPortal } from './overlayLayer';

/** Settings of a view go to the dialog. */
export interface ModalProps extends ViewProps {
  isVisible?: boolean;
  animationIn?: 'slideInUp' | 'zoomIn' | 'fadeIn';
  animationOut?: 'slideOutDown' | 'zoomOut' | 'fadeOut';
  animationInTiming?: number;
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
  animationOut = 'slideOutDown',
  animationInTiming = 300,
  animationOutTiming = 300,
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
  const [progress] = useState(() => new Animated.Value(0));
  const dialog = useRef<View>(null);

  const pressBack = useEffectEvent(() => {
    onBackButtonPress?.();
    return true;
  });
  const arrive = useEffectEvent(() => onModalShow?.());
  const vanish = useEffectEvent(() => {
    setIsDrawn(false);
    onModalHide?.();
  });
  const start = useEffectEvent(() => {
    const animation = move(progress, isVisible ? 1 : 0, isVisible ? animationInTiming : animationOutTiming);
    animation.start(({ finished }) => {
      if (finished) (isVisible ? arrive : vanish)();
    });
    return () => animation.stop();
  });

  useEffect(() => {
    if (isDrawn) return start();
  }, [isVisible, isDrawn]);
  useEffect(() => {
    if (isVisible) return onBackKey(pressBack);
  }, [isVisible]);

  if (!isDrawn) return null;
  const backdrop = progress.interpolate({ inputRange: [0, 1], outputRange: [0, backdropOpacity] });
  const modal = (
    <View pointerEvents={leavesTouches && !isVisible ? 'none' : 'box-none'} style={styles.frame}>
      <Pressable accessible={false} tabIndex={-1} onPress={onBackdropPress} style={StyleSheet.absoluteFill}>
        <Animated.View style={[styles.backdrop, { opacity: isVisible || fadesBackdrop ? backdrop : 0 }]} />
      </Pressable>
      <KeyboardAvoidingView enabled={avoidKeyboard} behavior="padding" pointerEvents="box-none" style={styles.space}>
        <Animated.View
          ref={dialog}
          role="dialog"
          aria-modal
          tabIndex={-1}
          pointerEvents="box-none"
          {...rest}
          style={[styles.content, style, motions[isVisible ? animationIn : animationOut](progress, slideDistance)]}
        >
          {isVisible && <HeldFocus dialog={dialog} />}
          {children}
        </Animated.View>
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

const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, zIndex: 2, overflow: 'hidden' },
  backdrop: { flex: 1, backgroundColor: '#000' },
  space: { flex: 1 },
  content: { flex: 1, justifyContent: 'center', outlineWidth: 0 },
});
