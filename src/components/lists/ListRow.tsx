import { memo, type ReactElement } from 'react';
import { RowBoundary } from './RowBoundary';

export interface RowInfo<Item, Section> {
  item: Item;
  index: number;
  section: Section;
}

interface ListRowProps<Item, Section> extends RowInfo<Item, Section> {
  renderItem: (info: RowInfo<Item, Section>) => ReactElement | null;
  /** Never read: a changed value renders the row again, also when its item was mutated. */
  extraData: unknown;
}

function Row<Item, Section>({ renderItem, item, index, section }: ListRowProps<Item, Section>) {
  'use no memo';
  return renderItem({ item, index, section });
}

const BoundedRow = <Item, Section>(props: ListRowProps<Item, Section>) => (
  <RowBoundary item={props.item}>
    <Row {...props} />
  </RowBoundary>
);

/** Caches a row until its item changes, since a list renders all its rows again whenever one of them changes. */
export const ListRow = memo(BoundedRow) as typeof BoundedRow;
