import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components';
import { FittingText } from '#/platform/views/FittingText';
import { scaleStyle } from '#/theme';
import { TickBox } from '../components/TickBox';

interface CartFooterProps {
  /** True in edit mode, in which the selected products are deleted instead of bought. */
  isOption: boolean;
  /** The number of selected products. */
  pieces: number;
  total?: string;
  isChecked: boolean;
  handleChecked: (isChecked: boolean) => void;
  handleCheckout: () => void;
  handleDelete: () => void;
}

export function CartFooter({
  isOption,
  pieces,
  total = '0.00',
  isChecked,
  handleChecked,
  handleCheckout,
  handleDelete,
}: CartFooterProps) {
  const { bottom } = useSafeAreaInsets();
  const hasOne = pieces > 0;
  return (
    <View style={[styles.bar, { paddingBottom: bottom }]}>
      <View style={styles.row}>
        <TickBox label="全選" checked={isChecked} style={styles.all} onPress={() => handleChecked(!isChecked)} />
        {isOption && hasOne ? (
          <>
            <Text style={styles.text}>已選:{pieces}</Text>
            <Button
              // Keeps React from reusing the checkout button, whose pending press would then open the deletion.
              key="delete"
              type="Outline"
              title="清空所選"
              style={styles.button}
              textStyle={styles.label}
              onPress={handleDelete}
            />
          </>
        ) : (
          <>
            <FittingText style={[styles.text, styles.sum]}>
              合計:<Text style={styles.total}>HK${total}</Text>
            </FittingText>
            <Button
              title={`结算(${pieces})`}
              style={[styles.button, hasOne ? styles.ready : styles.idle]}
              textStyle={[styles.label, !hasOne && styles.idleLabel]}
              onPress={handleCheckout}
            />
          </>
        )}
      </View>
    </View>
  );
}

const styles = scaleStyle({
  bar: { backgroundColor: '$White' },
  row: { height: 112, flexDirection: 'row', alignItems: 'center', gap: 20, paddingRight: 24 },
  all: { height: 112, paddingHorizontal: 20 },
  text: { flex: 1, fontSize: 26, textAlign: 'right', color: '$BlackS' },
  sum: { fontSize: 32 },
  total: { fontWeight: '$Medium', color: '$Red' },
  button: { minWidth: 190, height: 76, borderRadius: 38 },
  label: { fontSize: 28 },
  ready: { backgroundColor: '#ff2c2c' },
  idle: { backgroundColor: '#e6e6e6' },
  idleLabel: { color: '$BlackL' },
});
