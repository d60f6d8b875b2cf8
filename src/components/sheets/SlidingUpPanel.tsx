import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { Pressable, StatusBar, type StatusBarStyle, StyleSheet, View } from 'react-native';
import { dismissKeyboard } from '#/platform/device/keyboard';
import { moderateScale } from '#/theme';
import { Sheet } from '../overlays/Sheet';

/** For hosts that keep `visible` on until the panel is down. */
export interface SlidingUpPanelHandle {
  handleSlideUp(): void;
  handleSlideDown(): void;
}

export interface SlidingUpPanelProps {
  visible: boolean;
  contentHeight: number;
  /** The user asks to close it. It stays up until the host turns `visible` off or slides it down. */
  onQuickClose?: () => void;
  /** It has slid down: once for each time that it was shown. */
  onClose?: () => void;
  animatedOpenCallback?: () => void;
  /** Follows `onClose`. */
  animatedCloseCallback?: () => void;
  showCloseLine?: boolean;
  showBorderRadius?: boolean;
  statusBarStyle?: StatusBarStyle;
  backdropOpacity?: number;
  /** False draws it inside the view that holds it instead of above all screens. */
  isRootSibling?: boolean;
  duration?: number;
  accessibilityLabel?: string;
  children?: ReactNode;
  ref?: Ref<SlidingUpPanelHandle>;
}

/** A `Sheet` of a given height, which its owner slides up and down. */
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
  const [isLowered, setIsLowered] = useState(false);
  if (isLowered && !visible) setIsLowered(false);
  useImperativeHandle(ref, () => ({
    handleSlideUp: () => setIsLowered(false),
    handleSlideDown: () => setIsLowered(true),
  }));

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
      isVisible={visible && !isLowered}
      accessibilityLabel={accessibilityLabel}
      coverScreen={isRootSibling}
      avoidKeyboard={false}
      leavesTouches
      slideDistance={contentHeight}
      animationInTiming={duration}
      backdropOpacity={backdropOpacity}
      style={[styles.panel, showBorderRadius && styles.rounded, { height: contentHeight }]}
      onClose={askToClose}
      onModalShow={animatedOpenCallback}
      onModalHide={reportClosed}
    >
      <StatusBar animated translucent backgroundColor="transparent" barStyle={statusBarStyle} />
      {children}
      {showCloseLine && (
        <Pressable accessibilityRole="button" accessibilityLabel="關閉" style={styles.strip} onPress={askToClose}>
          <View style={styles.line} />
        </Pressable>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  panel: { paddingBottom: 0, overflow: 'hidden' },
  rounded: { borderTopLeftRadius: moderateScale(6), borderTopRightRadius: moderateScale(6) },
  strip: { position: 'absolute', top: 0, left: 0, right: 0, height: moderateScale(35), alignItems: 'center' },
  line: {
    width: moderateScale(36),
    height: 2,
    marginTop: moderateScale(12),
    borderRadius: 5,
    backgroundColor: 'rgba(0, 0, 0, 0.10)',
  },
});
