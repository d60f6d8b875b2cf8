import { useRef } from 'react';
import type { ListProps } from './List';
import { rowsIn } from './spans';
import type { RowView } from './useRowWindow.web';

type EndSettings = Pick<ListProps<unknown>, 'data' | 'onEndReached' | 'onEndReachedThreshold'>;

/** Calls `onEndReached` when the end comes near, and again when it is still near after `data` has changed. */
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

type SightSettings = Pick<ListProps<unknown>, 'viewabilityConfig' | 'onViewableItemsChanged'>;

/** Reports the rows that have scrolled into or out of sight. */
export function useSightReport(keys: readonly string[], { viewabilityConfig, onViewableItemsChanged }: SightSettings) {
  const seen = useRef<string[]>([]);
  return ({ edges, sight }: RowView) => {
    if (!onViewableItemsChanged) return;
    const before = seen.current;
    const now = rowsIn(edges, sight, viewabilityConfig?.itemVisiblePercentThreshold ?? 0).map((row) => keys[row]!);
    seen.current = now;
    const changed = [
      ...now.filter((key) => !before.includes(key)).map((key) => ({ key, isViewable: true })),
      ...before.filter((key) => !now.includes(key)).map((key) => ({ key, isViewable: false })),
    ];
    if (changed.length) onViewableItemsChanged({ changed });
  };
}
