import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { moderateScale, themeMap } from '#/theme';
import type { TopToastOptions } from '#/utils/notices';
import { addOverlay, type OverlayNode } from './overlayLayer';
import { TransientMessage } from './TransientMessage';

interface StyledOptions extends TopToastOptions {
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The visible toasts by id. */
const toasts = new Map<number, OverlayNode>();
let lastId = 0;

function hide(id: number) {
  toasts.get(id)?.destroy();
  toasts.delete(id);
}

export const TopToast = {
  /** Returns an id with which the toast can be hidden early. */
  show({
    message,
    top,
    backgroundColor = '#fff',
    fontSize = moderateScale(12),
    fontColor = themeMap.$Primary,
    fontWeight = '500',
    style,
    textStyle,
    placement = 'top',
    duration = 2000,
    animationType = 'zoom-in',
  }: StyledOptions) {
    const id = ++lastId;
    const toast = (
      <TransientMessage
        message={message}
        style={[styles.pill, { top, backgroundColor }, style]}
        textStyle={[{ fontSize, fontWeight, color: fontColor }, textStyle]}
        minDuration={duration}
        motion={animationType === 'zoom-in' ? 'zoomIn' : 'slideInUp'}
        placement={placement}
        onGone={() => hide(id)}
      />
    );
    toasts.set(id, addOverlay(toast));
    return id;
  },
  hide,
  hideAll: () => [...toasts.keys()].forEach(hide),
};

const styles = StyleSheet.create({
  pill: {
    borderRadius: moderateScale(60),
    paddingVertical: moderateScale(8),
    paddingHorizontal: moderateScale(15),
    // Browsers blur the page behind a dark toast. React Native's types lack this style, so it is spread.
    ...{ backdropFilter: 'blur(8px)' },
  },
});
