import { memo, type ReactElement } from 'react';
import { ErrorBoundary } from '../page/ErrorBoundary';

export interface RowInfo<Item, Section> {
  item: Item;
  index: number;
  section: Section;
}

interface ListRowProps<Item, Section> extends RowInfo<Item, Section> {
  renderItem: (info: RowInfo<Item, Section>) => ReactElement | null;
  /** Data that the row depends on. A change renders the row again, even if its item is still the same object. */
  extraData: unknown;
}

/** A component of its own, so that the boundary around it catches the errors of `renderItem`. */
function Row<Item, Section>({ renderItem, item, index, section }: ListRowProps<Item, Section>) {
  return renderItem({ item, index, section });
}

/** A row that crashes is left out, and the others stay. */
const BoundedRow = <Item, Section>(props: ListRowProps<Item, Section>) => (
  <ErrorBoundary item={props.item}>
    <Row {...props} />
  </ErrorBoundary>
);

/** Renders a row again only when its props change, since a list renders all its rows whenever one of them changes. */
export const ListRow = memo(BoundedRow) as typeof BoundedRow;
