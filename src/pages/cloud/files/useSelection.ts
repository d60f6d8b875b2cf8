import { useState } from 'react';
import { useBackKey } from '#/utils/hooks/useBackKey';

/** The selection mode of a list with its selected files. The back key ends the mode. */
export function useSelection<Entry extends { ID: number }>(entries: readonly Entry[]) {
  const [ids, setIds] = useState<ReadonlySet<number>>();
  const isSelecting = ids !== undefined;
  const selected = entries.filter(({ ID }) => ids?.has(ID));
  const isAll = selected.length === entries.length;
  const end = () => setIds(undefined);
  useBackKey(() => {
    if (isSelecting) end();
    return isSelecting;
  });

  return {
    isSelecting,
    /** The selected files, in the order of the list. */
    selected,
    isAll,
    isSelected: ({ ID }: Entry) => ids?.has(ID) ?? false,
    begin: () => setIds(new Set()),
    end,
    toggle: ({ ID }: Entry) =>
      setIds((before) => {
        const after = new Set(before);
        if (after.has(ID)) after.delete(ID);
        else after.add(ID);
        return after;
      }),
    toggleAll: () => setIds(new Set(isAll ? [] : entries.map(({ ID }) => ID))),
  };
}

export type Selection<Entry extends { ID: number }> = ReturnType<typeof useSelection<Entry>>;
