import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { StatusBar, type StatusBarStyle, StyleSheet, View } from 'react-native';
import { dismissKeyboard } from '#/platform/device/keyboard';
import { moderateScale } from '#/theme';
import { Sheet } from '../overlays/Sheet';
import { PressView } from '../pressables/PressView';

export interface SlidingUpPanelHandle {
  /** Closes the panel for owners that leave `visible` on until the panel has closed. */
  handleSlideDown(): void;
}

export interface SlidingUpPanelProps {
  visible: boolean;
  contentHeight: number;
  /** Called when the user asks to close the panel. To do so, reset `visible` or call `handleSlideDown`. */
  onQuickClose?: () => void;
  /** Called once the panel has closed. */
  onClose?: () => void;
  animatedOpenCallback?: () => void;
  /** Called after `onClose`. */
  animatedCloseCallback?: () => void;
  showCloseLine?: boolean;
  showBorderRadius?: boolean;
  statusBarStyle?: StatusBarStyle;
  backdropOpacity?: number;
  /** `false` draws the panel inside its parent view instead of above all screens. */
  isRootSibling?: boolean;
  duration?: number;
  accessibilityLabel?: string;
  children?: ReactNode;
  ref?: Ref<SlidingUpPanelHandle>;
}

/** A `Sheet` of fixed height that its owner opens and closes. The keyboard may cover it. */
export function SlidingUpPanel({
  visible,
  contentHeight,
  onQuickClose,
  onClose,
  animatedOpenCallback,
  animatedCloseCallback,
  showCloseLine = false,
  showBorderRadius = false,
  statusBarStyle = 'light-content',
  backdropOpacity = 0,
  isRootSibling = true,
  duration = 200,
  accessibilityLabel,
  children,
  ref,
}: SlidingUpPanelProps) {
  const [isClosedByHandle, setClosedByHandle] = useState(false);
  // Once the owner has reset `visible`, the panel can open again.
  if (isClosedByHandle && !visible) setClosedByHandle(false);
  useImperativeHandle(ref, () => ({ handleSlideDown: () => setClosedByHandle(true) }));

  // `Sheet` has round corners of its own.
  const radius = showBorderRadius ? moderateScale(6) : 0;

  function reportClosed() {
    onClose?.();
    animatedCloseCallback?.();
  }

  function askToClose() {
    dismissKeyboard();
    onQuickClose?.();
  }

  return (
    <Sheet
      isVisible={visible && !isClosedByHandle}
      accessibilityLabel={accessibilityLabel}
      coverScreen={isRootSibling}
      avoidKeyboard={false}
      leavesTouches
      slideDistance={contentHeight}
      animationInTiming={duration}
      backdropOpacity={backdropOpacity}
      style={[styles.panel, { height: contentHeight, borderTopLeftRadius: radius, borderTopRightRadius: radius }]}
      onClose={askToClose}
      onModalShow={animatedOpenCallback}
      onModalHide={reportClosed}
    >
      <StatusBar animated translucent backgroundColor="transparent" barStyle={statusBarStyle} />
      {children}
      {showCloseLine && (
        <PressView feedback="none" accessibilityLabel="關閉" style={styles.strip} onPress={askToClose}>
          <View style={styles.line} />
        </PressView>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  panel: { paddingBottom: 0, overflow: 'hidden' },
  strip: { position: 'absolute', top: 0, left: 0, right: 0, height: moderateScale(35), alignItems: 'center' },
  line: {
    width: moderateScale(36),
    height: 2,
    marginTop: moderateScale(12),
    borderRadius: 5,
    backgroundColor: 'rgba(0, 0, 0, 0.10)',
  },
});
