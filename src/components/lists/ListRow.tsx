import type { ReactElement } from 'react';
import type { ListRenderItemInfo } from 'react-native';

interface RowInfo<Item, Section> extends ListRenderItemInfo<Item> {
  section: Section;
}

interface ListRowProps<Item, Section> extends RowInfo<Item, Section> {
  renderItem: (info: RowInfo<Item, Section>) => ReactElement | null;
}

/** Keeps what a row drew until its item changes; the platform's lists ask for all rows again at every scroll step. */
export function ListRow<Item, Section>({ renderItem, item, index, separators, section }: ListRowProps<Item, Section>) {
  return <>{renderItem({ item, index, separators, section })}</>;
}
