import { StyleSheet, Text, View } from 'react-native';
import type { IconDrawing } from '#/assets/drawing';
import { HeaderBarButton, Icon } from '#/components';
import { FittingText } from '#/platform/views/FittingText';
import { scalePx, scaleStyle } from '#/theme';

interface CardItemProps {
  title: string;
  money: string | number;
  icon: [drawing: IconDrawing, color: string];
  onPress: () => void;
}

export const CardItem = ({ title, money, icon: [drawing, color], onPress }: CardItemProps) => (
  <View style={styles.row}>
    <View style={[styles.icon, { backgroundColor: `${color}1a` }]}>
      <Icon name={drawing} size={scalePx(52)} color={color} />
    </View>
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      <FittingText style={styles.money}>{money}</FittingText>
    </View>
    <HeaderBarButton text="查看明細" accessibilityLabel={`${title}查看明細`} style={styles.button} onPress={onPress} />
  </View>
);

const styles = scaleStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
    padding: 28,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$Divider',
  },
  icon: { width: 90, height: 90, alignItems: 'center', justifyContent: 'center', borderRadius: 45 },
  texts: { flex: 1, gap: 10 },
  title: { fontSize: 28, color: '$BlackM' },
  money: { fontSize: 36, fontWeight: '600', color: '$BlackS' },
  button: { height: 56, borderRadius: 28 },
});
