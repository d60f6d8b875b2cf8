import { useState } from 'react';
import { View } from 'react-native';
import { Icon, ModalSelect, PressView, type SelectOption } from '#/components';
import { FittingText } from '#/platform/views/FittingText';
import { moderateScale, scalePx, scaleStyle } from '#/theme';
import { transactionList } from './assets';
import type { BillFilter } from './useAsset';

interface FiltersProps {
  rewards: SelectOption<string>[];
  filter: BillFilter;
  changeFilter: (change: Partial<BillFilter>) => void;
}

/** Filters the transactions by purpose, and by income or expense. */
export function Filters({ rewards, filter, changeFilter }: FiltersProps) {
  const [open, setOpen] = useState<'reward' | 'transaction'>();
  const sheetProps = { rowHeight: moderateScale(40), onClose: () => setOpen(undefined) };
  return (
    <View style={styles.row}>
      <Choice placeholder="選擇獎勵類型" label={filter.KindLabel} onPress={() => setOpen('reward')} />
      <Choice placeholder="選擇交易類型" label={filter.TypeLabel} onPress={() => setOpen('transaction')} />
      <ModalSelect
        {...sheetProps}
        isVisible={open === 'reward'}
        title="獎勵類型"
        options={rewards}
        selectKey={filter.Kind}
        onSelect={({ value, label }) => changeFilter({ Kind: value, KindLabel: label })}
      />
      <ModalSelect
        {...sheetProps}
        isVisible={open === 'transaction'}
        title="交易類型"
        options={transactionList}
        selectKey={filter.Type || undefined}
        onSelect={({ value, label }) => changeFilter({ Type: value, TypeLabel: label })}
      />
    </View>
  );
}

const Choice = ({ placeholder, label, onPress }: { placeholder: string; label?: string; onPress: () => void }) => (
  <PressView style={styles.choice} onPress={onPress}>
    <FittingText style={[styles.label, !label && styles.placeholder]}>{label ?? placeholder}</FittingText>
    <Icon name="down" size={scalePx(28)} color="#999" />
  </PressView>
);

const styles = scaleStyle({
  row: { flexDirection: 'row', gap: 20, marginTop: 24, marginHorizontal: 24 },
  choice: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 80,
    paddingHorizontal: 20,
    borderRadius: 12,
    backgroundColor: '$White',
  },
  label: { flex: 1, fontSize: 26, color: '$BlackS' },
  placeholder: { color: '$BlackL' },
});
