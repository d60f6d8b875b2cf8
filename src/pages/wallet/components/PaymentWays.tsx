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

interface PaymentWaysProps {
  ways?: readonly Way[];
  chosen: PaymentWay | undefined;
  /** Shows the payment methods in a grid, with the selected one in this colour; by default they are rows. */
  cellColor?: string;
  onChoose: (way: PaymentWay) => void;
}

/** The selection of a payment method. Methods that this build does not support are left out. */
export const PaymentWays = ({ ways = PAYMENT_WAY_LIST, chosen, cellColor, onChoose }: PaymentWaysProps) => (
  <View role="radiogroup" aria-label="支付方式" style={cellColor ? styles.cells : styles.rows}>
    {ways
      .filter(({ id }) => isServed(id))
      .map((way, index) => (
        <PaymentItem
          key={way.id}
          {...way}
          isFirst={index === 0}
          isChosen={way.id === chosen}
          cellColor={cellColor}
          onPress={() => onChoose(way.id)}
        />
      ))}
  </View>
);

interface PaymentItemProps extends Way, Pick<PaymentWaysProps, 'cellColor'> {
  isFirst: boolean;
  isChosen: boolean;
  onPress: () => void;
}

const PaymentItem = ({ label, icon, isFirst, isChosen, cellColor, onPress }: PaymentItemProps) => (
  <PressView
    bounce={!!cellColor}
    accessibilityRole="radio"
    aria-checked={isChosen}
    style={cellColor ? [styles.cell, isChosen && { borderColor: cellColor }] : [styles.row, !isFirst && styles.line]}
    onPress={onPress}
  >
    <Icon name={icon.name} size={scalePx(48)} color={icon.color} />
    <Text numberOfLines={1} style={[styles.label, !cellColor && styles.rowLabel]}>
      {label}
    </Text>
    {!cellColor && (
      <Icon
        name={isChosen ? 'radio-button-checked' : 'radio-button-unchecked'}
        size={scalePx(40)}
        color={isChosen ? themeMap.$Primary : themeMap.$BlackXL}
      />
    )}
    {cellColor && isChosen && (
      <View style={[styles.tick, { backgroundColor: cellColor }]}>
        <Icon name="check" size={scalePx(24)} color={themeMap.$White} />
      </View>
    )}
  </PressView>
);

const styles = scaleStyle({
  rows: { marginVertical: -scalePx(28) },
  row: { height: 104, flexDirection: 'row', alignItems: 'center', gap: 24 },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '$Divider' },
  label: { fontSize: 28, color: '$BlackS' },
  rowLabel: { flex: 1, fontSize: 30 },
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
