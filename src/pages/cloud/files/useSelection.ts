import { useState } from 'react';
import { useBackKey } from '#/utils/hooks/useBackKey';

/** The selection mode of a list: which of its entries are ticked. The back key leaves the mode. */
export function useSelection<Entry extends { ID: number }>(entries: readonly Entry[]) {
  const [ids, setIds] = useState<number[]>();
  const isSelecting = ids !== undefined;
  const chosen = entries.filter(({ ID }) => ids?.includes(ID));
  const isAll = chosen.length === entries.length;
  const end = () => setIds(undefined);
  useBackKey(() => {
    if (isSelecting) end();
    return isSelecting;
  });

  return {
    isSelecting,
    /** The ticked entries, in the order of the list. */
    chosen,
    isAll,
    isChosen: ({ ID }: Entry) => ids?.includes(ID) ?? false,
    begin: () => setIds([]),
    end,
    toggle: ({ ID }: Entry) =>
      setIds((before = []) => (before.includes(ID) ? before.filter((id) => id !== ID) : [...before, ID])),
    toggleAll: () => setIds(isAll ? [] : entries.map(({ ID }) => ID)),
  };
}

export type Selection<Entry extends { ID: number }> = ReturnType<typeof useSelection<Entry>>;
