import { StyleSheet, Text } from 'react-native';
import { PressView } from '#/components';
import { moderateScale } from '#/theme';

interface SwipeAction {
  text: string;
  color: string;
  onPress: () => void;
}

/** In points. */
export const ACTION_WIDTH = 90;

/** Buttons of equal width behind a row. */
export const SwipeActions = ({ actions }: { actions: SwipeAction[] }) =>
  actions.map(({ text, color, onPress }) => (
    <PressView key={text} bounce={false} style={[styles.action, { backgroundColor: color }]} onPress={onPress}>
      <Text style={styles.text}>{text}</Text>
    </PressView>
  ));

const styles = StyleSheet.create({
  action: { width: ACTION_WIDTH, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: moderateScale(13), color: '#fff' },
});
