import { StyleSheet, Text, View } from 'react-native';
import type { IconDrawing } from '#/assets/drawing';
import type { IconName } from '#/assets/icons';
import { Icon, PressView } from '#/components';
import { isServed } from '#/features/payment';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { PAYMENT_WAY_LIST, type PaymentWay } from '#/utils/paymentWays';

export interface Way {
  id: PaymentWay;
  label: string;
  icon: { name: IconName | IconDrawing; color: string };
}

interface PaymentRowsProps {
  chosen: PaymentWay | undefined;
  onChoose: (way: PaymentWay) => void;
}

const servedOf = (ways: readonly Way[]) => ways.filter(({ id }) => isServed(id));

export const PaymentRows = ({ chosen, onChoose }: PaymentRowsProps) => (
  <View role="radiogroup" aria-label="支付方式" style={styles.rows}>
    {servedOf(PAYMENT_WAY_LIST).map(({ id, label, icon }, index) => (
      <PressView
        key={id}
        bounce={false}
        accessibilityRole="radio"
        aria-checked={id === chosen}
        style={[styles.row, index > 0 && styles.line]}
        onPress={() => onChoose(id)}
      >
        <Icon name={icon.name} size={scalePx(48)} color={icon.color} />
        <Text numberOfLines={1} style={styles.rowLabel}>
          {label}
        </Text>
        <Icon
          name={id === chosen ? 'radio-button-checked' : 'radio-button-unchecked'}
          size={scalePx(40)}
          color={id === chosen ? themeMap.$Primary : themeMap.$BlackXL}
        />
      </PressView>
    ))}
  </View>
);

interface PaymentGridProps extends PaymentRowsProps {
  ways: readonly Way[];
  /** The colour of the selected method. */
  color: string;
}

export const PaymentGrid = ({ ways, chosen, color, onChoose }: PaymentGridProps) => (
  <View role="radiogroup" aria-label="支付方式" style={styles.cells}>
    {servedOf(ways).map((way) => (
      <PaymentItem key={way.id} way={way} isChosen={way.id === chosen} color={color} onPress={() => onChoose(way.id)} />
    ))}
  </View>
);

interface PaymentItemProps {
  way: Way;
  isChosen: boolean;
  color: string;
  onPress: () => void;
}

const PaymentItem = ({ way: { label, icon }, isChosen, color, onPress }: PaymentItemProps) => (
  <PressView
    accessibilityRole="radio"
    aria-checked={isChosen}
    style={[styles.cell, isChosen && { borderColor: color }]}
    onPress={onPress}
  >
    <Icon name={icon.name} size={scalePx(48)} color={icon.color} />
    <Text numberOfLines={1} style={styles.cellLabel}>
      {label}
    </Text>
    {isChosen && (
      <View style={[styles.tick, { backgroundColor: color }]}>
        <Icon name="check" size={scalePx(24)} color={themeMap.$White} />
      </View>
    )}
  </PressView>
);

const styles = scaleStyle({
  // The first and last row extend over the card's padding.
  rows: { marginVertical: -scalePx(28) },
  row: { height: 104, flexDirection: 'row', alignItems: 'center', gap: 24 },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '$Divider' },
  rowLabel: { flex: 1, fontSize: 30, color: '$BlackS' },
  cells: { flexDirection: 'row', flexWrap: 'wrap', gap: 20 },
  // Less than 50%, so that two cells with a gap fit into a row.
  cell: {
    flexBasis: '40%',
    flexGrow: 1,
    height: 104,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    overflow: 'hidden',
    borderWidth: 2,
    borderColor: '$Divider',
    borderRadius: 16,
  },
  cellLabel: { fontSize: 28, color: '$BlackS' },
  tick: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 44,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: 16,
  },
});
