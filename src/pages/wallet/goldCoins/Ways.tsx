import { Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import type { PaymentWay } from '#/utils/constants';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { cellStyles } from './cellStyles';
import { ways } from './ways';

interface WaysProps {
  chosen: PaymentWay | undefined;
  onChoose: (way: PaymentWay) => void;
}

export const Ways = ({ chosen, onChoose }: WaysProps) => (
  <View role="radiogroup" aria-label="支付方式" style={cellStyles.grid}>
    {ways.map(({ id, label, icon, color }) => (
      <PressView
        key={id}
        accessibilityRole="radio"
        aria-checked={id === chosen}
        style={[cellStyles.cell, styles.way, id === chosen && cellStyles.chosen]}
        onPress={() => onChoose(id)}
      >
        <Icon name={icon} size={scalePx(44)} color={color} />
        <Text numberOfLines={1} style={styles.label}>
          {label}
        </Text>
        {id === chosen && (
          <View style={styles.badge}>
            <Icon name="check" size={scalePx(24)} color={themeMap.$White} />
          </View>
        )}
      </PressView>
    ))}
  </View>
);

const styles = scaleStyle({
  way: { height: 100, flexDirection: 'row', gap: 16, overflow: 'hidden' },
  label: { fontSize: 28, color: '$BlackS' },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 44,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: 16,
    backgroundColor: '#E65833',
  },
});
