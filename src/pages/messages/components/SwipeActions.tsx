import { StyleSheet, Text } from 'react-native';
import { PressView } from '#/components';
import { moderateScale } from '#/theme';

interface SwipeAction {
  text: string;
  color: string;
  onPress: () => void;
}

/** The width of one button in points. */
export const ACTION_WIDTH = 90;

/** The buttons that appear when a row is swiped aside. */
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
