import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useInfinityList, useRequest } from '#/loading';
import { expectSuccess } from '#/net/returnCodes';
import { useWalletBalance } from '#/store/selectors';
import { handleSaveUserWalletBalance } from '#/store/slices/microReducer';
import { useAppDispatch } from '#/store/store';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { assets } from './assets';

export interface BillFilter {
  Kind: string;
  Type: 0 | 1 | -1;
  /** The labels of the selected filters, which the service gets as well. */
  KindLabel?: string;
  TypeLabel?: string;
}

const ALL: BillFilter = { Kind: '', Type: 0 };

/** An asset's balance and transactions, reloaded on every focus. */
export function useAsset(type: number) {
  const asset = assets[type]!;
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [filter, setFilter] = useState(ALL);
  /** When the user last pulled the list down, which the service gets as well. */
  const lastPull = useRef(0);

  const totals = useRequest(
    async () => {
      const loaded = await asset.loadTotals();
      handleSaveUserWalletBalance(dispatch, { [asset.field]: loaded.total });
      return loaded;
    },
    { enabled: isFocused },
  );
  const bills = useInfinityList(
    async ({ query: { pageNo, pageSize } }) => {
      const Condition = { ...filter, Stamp: lastPull.current };
      const body = { Condition, Limit: pageSize, Offset: pageNo };
      const { Data, TotalCount } = expectSuccess(await asset.getBills({ body }));
      return { rows: Data, total: TotalCount };
    },
    { key: [filter.Kind, filter.Type], enabled: isFocused, pageSize: 20, keyOf: ({ ID }) => ID },
  );

  // After a purchase the stored balance is reloaded for a minute, because its payment may be booked late. A figure that
  // `totals` has not loaded means new transactions, too. While `totals` loads, the transactions do so anyway.
  const balance = useWalletBalance()[asset.field];
  useUpdateEffect(() => {
    if (!isFocused || totals.isLoading || balance === totals.value?.total) return;
    totals.reload();
    bills.reload();
  }, [balance]);

  return {
    rewards: asset.rewards,
    // The stored balance may be newer than the loaded one.
    totals: totals.value && { ...totals.value, total: balance },
    bills,
    filter,
    changeFilter: (change: Partial<BillFilter>) => setFilter({ ...filter, ...change }),
    /** Reloads the balance and the transactions. Clearing a filter reloads the latter by itself. */
    refresh() {
      lastPull.current = Date.now();
      totals.refresh();
      if (filter.Kind || filter.Type) setFilter(ALL);
      else bills.refresh();
    },
  };
}
