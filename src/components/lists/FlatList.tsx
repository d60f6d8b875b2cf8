import { List, type ListProps } from '#/platform/list/List';
import { ListRow } from './ListRow';
import { type ListStateProps, useListSettings } from './useListSettings';

export type { ListHandle } from '#/platform/list/List';

export interface FlatListProps<Item> extends Partial<ListProps<Item>>, ListStateProps {
  /** Keeps the list mounted when its first rows arrive, for headers that hold state or buttons. */
  keepsPlace?: boolean;
}

export function FlatList<Item>({ keepsPlace, ...props }: FlatListProps<Item>) {
  const isEmpty = !props.data?.length;
  // A new key resets the scroll position when the list changes between empty and filled, unless it `keepsPlace`.
  const key = isEmpty && !keepsPlace ? 'SUPER_FlatList_EMPTY' : 'SUPER_FlatList_DATA';
  return <ListWithStates key={key} {...props} />;
}

function ListWithStates<Item>({ data = [], renderItem = () => null, keyExtractor, ...props }: FlatListProps<Item>) {
  return (
    <List
      data={data}
      renderItem={({ item, index }) => (
        <ListRow item={item} index={index} section={undefined} renderItem={renderItem} extraData={props.extraData} />
      )}
      keyExtractor={keyExtractor ?? ((_, position) => String(position))}
      {...useListSettings(data.length === 0, props)}
    />
  );
}
