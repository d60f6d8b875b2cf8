import { Component, memo, type ReactElement, type ReactNode } from 'react';

interface RowBoundaryProps {
  /** The row's data; a new item clears the error and renders the row again. */
  item: unknown;
  children: ReactNode;
}

/** An error boundary for one row: a row that crashes is left out, and the others stay. */
class RowBoundary extends Component<RowBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidUpdate({ item }: RowBoundaryProps) {
    if (this.state.hasFailed && item !== this.props.item) this.setState({ hasFailed: false });
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}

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
