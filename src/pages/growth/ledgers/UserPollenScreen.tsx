import { Text } from 'react-native';
import { BillItem, BillPanel, FlatListPro, RedPage, statusOf } from '#/components';
import { useRequest } from '#/loading';
import type { PollenRecord } from '#/net/contract/shop';
import { getUserHomePollen, getUserPollenDetail } from '#/net/endpoints/shop';
import { useShopSettings } from '#/store/selectors';
import { updatePollen } from '#/store/slices/userReducer';
import { useAppDispatch } from '#/store/store';
import { subtract } from '#/utils/figures/money';
import { formatDate } from '#/utils/time/dates';
import { Balance } from './Balance';
import { LEDGER_COLORS, LEDGER_TIME, ledgerStyles } from './look';
import { Totals } from './Totals';

interface PollenLedgerListProps {
  listTitle: string;
  /** The latest transactions, which were loaded together with the balance. */
  latest: readonly PollenRecord[];
}

function PollenLedgerList({ listTitle, latest }: PollenLedgerListProps) {
  const reasons = useShopSettings()?.pollenDict;
  return (
    <BillPanel>
      <FlatListPro
        keepsPlace
        keyOf={({ id }: PollenRecord) => id}
        fetchRequest={async ({ query }, before) => {
          // The service sends the records after `minId`: on the first page those after `latest`.
          const first = query.pageNo === 1 ? latest : [];
          const minId = [...before, ...first].at(-1)?.id ?? '';
          return [...first, ...(await getUserPollenDetail({ query: { ...query, minId } }))];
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

/** The balance and history of the mall's reward coins. */
export default function UserPollenScreen() {
  const dispatch = useAppDispatch();
  const home = useRequest(async () => {
    const answer = await getUserHomePollen();
    dispatch(updatePollen(answer.consumable ?? 0));
    return answer;
  });
  const { consumable = 0, total = 0, locked = 0, list = [] } = home.value ?? {};

  return (
    <RedPage statusObj={statusOf(home)}>
      <Balance label="當前Pellu幣" value={consumable} />
      <Totals
        figures={[
          ['累計Pellu幣', total],
          ['已入賬', subtract(total, locked)],
          ['入賬中', locked],
        ]}
      />
      <PollenLedgerList listTitle="Pellu幣明細" latest={list} />
    </RedPage>
  );
}
