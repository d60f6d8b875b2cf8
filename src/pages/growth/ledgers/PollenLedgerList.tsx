import { Text } from 'react-native';
import { BillItem, BillPanel, FlatListPro } from '#/components';
import type { PollenRecord } from '#/net/contract/shop';
import { getUserPollenDetail } from '#/net/endpoints/shop';
import { useShopSettings } from '#/store/selectors';
import { formatDate } from '#/utils/time/dates';
import { LEDGER_COLORS, LEDGER_TIME, ledgerStyles } from './look';

interface PollenLedgerListProps {
  listTitle: string;
  /** The latest transactions, which were loaded together with the balance. */
  first: readonly PollenRecord[];
}

export function PollenLedgerList({ listTitle, first }: PollenLedgerListProps) {
  const reasons = useShopSettings()?.pollenDict;
  return (
    <BillPanel>
      <FlatListPro
        keepsPlace
        keyOf={({ id }: PollenRecord) => id}
        fetchRequest={async ({ query }, before) => {
          const known = query.pageNo === 1 ? first : [];
          const minId = [...before, ...known].at(-1)?.id ?? '';
          return [...known, ...(await getUserPollenDetail({ query: { ...query, minId } }))];
        }}
        ListHeaderComponent={
          <Text accessibilityRole="header" style={ledgerStyles.title}>
            {listTitle}
          </Text>
        }
        renderItem={({ item: { kind, change = 0, createdAt } }) => (
          <BillItem
            title={reasons?.[kind] ?? '其他'}
            time={formatDate(createdAt, LEDGER_TIME)}
            colors={LEDGER_COLORS}
            amount={change > 0 ? `+${change}` : String(change)}
          />
        )}
      />
    </BillPanel>
  );
}
