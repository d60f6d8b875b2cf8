import type { ComponentProps } from 'react';
import { Divider, FlatList } from '#/components';
import type { ListedProduct } from '#/net/contract/mall';
import { offerOf } from '../offer';

export const keyOfProduct = (product: ListedProduct) => offerOf(product).id;

const Gap = () => <Divider height={20} />;

/** A list with a gap above each card. */
export const ProductList = <Item,>(props: ComponentProps<typeof FlatList<Item>>) => (
  <FlatList {...props} ListHeaderComponent={Gap} ItemSeparatorComponent={Gap} />
);
