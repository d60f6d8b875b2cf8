import type { ReactNode } from 'react';
import { type AccessibilityProps, StyleSheet, Text } from 'react-native';
import { SwipeableWrap } from '#/platform/views/SwipeableWrap';
import { moderateScale } from '#/theme';
import { PressView } from '../pressables/PressView';

interface SwipeRowProps {
  /** The buttons that appear when the row is swiped aside. Each ignores presses while its `onPress` is pending. */
  actions: { text: string; color: string; onPress: () => unknown }[];
  /** The width of each button in points. */
  actionWidth: number;
  /** Renders the row. Its outermost view takes the props, which offer the buttons to screen readers. */
  children: (accessibility: AccessibilityProps) => ReactNode;
}

export const SwipeRow = ({ actions, actionWidth, children }: SwipeRowProps) => (
  <SwipeableWrap
    actionsWidth={actions.length * actionWidth}
    renderActions={(close) =>
      actions.map(({ text, color, onPress }, index) => (
        <PressView
          // In an open row, a change of text mounts a new button, which ignores the second tap of a double tap.
          // In a closed row, which passes no `close`, keyboards use the buttons: the same ones stay and keep the focus.
          key={close ? text : index}
          bounce={false}
          style={[styles.action, { width: actionWidth, backgroundColor: color }]}
          onPress={() => {
            close?.();
            return onPress();
          }}
        >
          <Text style={styles.text}>{text}</Text>
        </PressView>
      ))
    }
  >
    {children({
      accessible: true,
      accessibilityActions: actions.map(({ text }) => ({ name: text, label: text })),
      onAccessibilityAction: ({ nativeEvent }) =>
        actions.find(({ text }) => text === nativeEvent.actionName)?.onPress(),
    })}
  </SwipeableWrap>
);

const styles = StyleSheet.create({
  action: { alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: moderateScale(14), color: '#fff' },
});
