import type { ReactNode } from 'react';
import Sortable from 'react-native-sortables';

/** Milliseconds by which a press is delayed. Browsers send a click after the touch, which would hit the new screen. */
const CLICK_DELAY = 50;

interface SortableGridProps<Item> {
  items: Item[];
  columns: number;
  keyOf: (item: Item) => string;
  isFixed: (item: Item) => boolean;
  renderItem: (item: Item) => ReactNode;
  onPress: (item: Item) => void;
  onDragStart: () => void;
  onDragEnd: (items: Item[]) => void;
}

/** A grid of equal cells, which the user can reorder by a long press and a drag. */
export function SortableGrid<Item>(props: SortableGridProps<Item>) {
  const { items, columns, keyOf, isFixed, renderItem, onPress, onDragStart, onDragEnd } = props;
  return (
    <Sortable.Grid
      customHandle
      data={items}
      columns={columns}
      keyExtractor={keyOf}
      inactiveItemOpacity={1}
      dragActivationDelay={300}
      onDragStart={onDragStart}
      onDragEnd={({ data }) => onDragEnd(data)}
      renderItem={({ item }) => (
        <Sortable.Handle mode={isFixed(item) ? 'fixed-order' : 'draggable'}>
          <Sortable.Touchable
            accessible
            accessibilityRole="button"
            onTap={() => setTimeout(() => onPress(item), CLICK_DELAY)}
          >
            {renderItem(item)}
          </Sortable.Touchable>
        </Sortable.Handle>
      )}
    />
  );
}
