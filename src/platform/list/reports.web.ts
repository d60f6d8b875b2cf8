import { useRef } from 'react';
import type { ListProps, SightWatch } from './List';
import { rowsIn } from './spans';
import type { RowView } from './useRowWindow.web';

type EndSettings = Pick<ListProps<unknown>, 'data' | 'onEndReached' | 'onEndReachedThreshold'>;

/** Calls `onEndReached` near the end of the list, and again when `data` has changed and the end is still near. */
export function useEndReport({ data, onEndReached, onEndReachedThreshold }: EndSettings) {
  const reportedFor = useRef<typeof data>(undefined);
  return ({ sight, distanceFromEnd }: RowView) => {
    if (distanceFromEnd > onEndReachedThreshold * (sight.bottom - sight.top)) {
      reportedFor.current = undefined;
    } else if (onEndReached && reportedFor.current !== data) {
      reportedFor.current = data;
      onEndReached({ distanceFromEnd });
    }
  };
}

/** Reports rows that have become visible or invisible. Each watch has to be the same object in all renders. */
export function useSightReport(keys: readonly string[], watches: SightWatch[] = []) {
  const seen = useRef(new Map<SightWatch, string[]>());
  return ({ edges, sight }: RowView) => {
    for (const watch of watches) {
      const before = seen.current.get(watch) ?? [];
      const rows = rowsIn(edges, sight, watch.viewabilityConfig.itemVisiblePercentThreshold);
      const now = rows.map((row) => keys[row]!);
      seen.current.set(watch, now);
      const changed = [
        ...now.filter((key) => !before.includes(key)).map((key) => ({ key, isViewable: true })),
        ...before.filter((key) => !now.includes(key)).map((key) => ({ key, isViewable: false })),
      ];
      if (changed.length) watch.onViewableItemsChanged({ changed });
    }
  };
}
