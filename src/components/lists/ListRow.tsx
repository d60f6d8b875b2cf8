import { memo, type ReactElement } from 'react';
import { RowBoundary } from './RowBoundary';

export interface RowInfo<Item, Section> {
  item: Item;
  index: number;
  section: Section;
}

interface ListRowProps<Item, Section> extends RowInfo<Item, Section> {
  renderItem: (info: RowInfo<Item, Section>) => ReactElement | null;
  /** Not read: a new value draws the row again, also when its item was changed in place. */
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

/** Keeps what a row drew until its item changes; a list asks for all its rows again whenever one of them does. */
export const ListRow = memo(BoundedRow) as typeof BoundedRow;
