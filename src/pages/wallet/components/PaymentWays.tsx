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
      .map((way, index) => {
        const choice = { way, isChosen: way.id === chosen, onPress: () => onChoose(way.id) };
        return cellColor ? (
          <PaymentItem key={way.id} {...choice} color={cellColor} />
        ) : (
          <PaymentRow key={way.id} {...choice} isFirst={index === 0} />
        );
      })}
  </View>
);

interface ChoiceProps {
  way: Way;
  isChosen: boolean;
  onPress: () => void;
}

const PaymentItem = ({ way: { label, icon }, isChosen, color, onPress }: ChoiceProps & { color: string }) => (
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

const PaymentRow = ({ way: { label, icon }, isChosen, isFirst, onPress }: ChoiceProps & { isFirst: boolean }) => (
  <PressView
    bounce={false}
    accessibilityRole="radio"
    aria-checked={isChosen}
    style={[styles.row, !isFirst && styles.line]}
    onPress={onPress}
  >
    <Icon name={icon.name} size={scalePx(48)} color={icon.color} />
    <Text numberOfLines={1} style={styles.rowLabel}>
      {label}
    </Text>
    <Icon
      name={isChosen ? 'radio-button-checked' : 'radio-button-unchecked'}
      size={scalePx(40)}
      color={isChosen ? themeMap.$Primary : themeMap.$BlackXL}
    />
  </PressView>
);

const styles = scaleStyle({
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
