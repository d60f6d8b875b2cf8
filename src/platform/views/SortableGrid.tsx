import type { ReactNode } from 'react';
import Sortable from 'react-native-sortables';

interface SortableGridProps<Item> {
  items: Item[];
  columns: number;
  keyOf: (item: Item) => string;
  /** Such an item keeps its place. */
  isFixed: (item: Item) => boolean;
  renderItem: (item: Item) => ReactNode;
  onPress: (item: Item) => void;
  onDragStart: () => void;
  onDragEnd: (items: Item[]) => void;
}

/** Equal cells that a long press lifts and a drag puts in another order. */
export function SortableGrid<Item>({ items, columns, keyOf, isFixed, renderItem, ...on }: SortableGridProps<Item>) {
  return (
    <Sortable.Grid
      customHandle
      data={items}
      columns={columns}
      keyExtractor={keyOf}
      inactiveItemOpacity={1}
      dragActivationDelay={300}
      onDragStart={() => on.onDragStart()}
      onDragEnd={({ data }) => on.onDragEnd(data)}
      renderItem={({ item }) => (
        <Sortable.Handle mode={isFixed(item) ? 'fixed-order' : 'draggable'}>
          <Sortable.Touchable accessibilityRole="button" aria-disabled={isFixed(item)} onTap={() => on.onPress(item)}>
            {renderItem(item)}
          </Sortable.Touchable>
        </Sortable.Handle>
      )}
    />
  );
}
