import { memo, type ReactElement } from 'react';
import type { ListRenderItemInfo } from 'react-native';

interface RowInfo<Item, Section> extends ListRenderItemInfo<Item> {
  section: Section;
}

interface ListRowProps<Item, Section> extends RowInfo<Item, Section> {
  renderItem: (info: RowInfo<Item, Section>) => ReactElement | null;
  /** Not read: a new value draws the row again, also when its item was changed in place. */
  extraData: unknown;
}

function Row<Item, Section>({ renderItem, item, index, separators, section }: ListRowProps<Item, Section>) {
  'use no memo';
  return renderItem({ item, index, separators, section });
}

// Not `separators`: a list of sections makes them anew each time, to do the same.
const DRAWN_FROM = ['item', 'index', 'section', 'renderItem', 'extraData'] as const;

/** Keeps what a row drew until its item changes; the platform's lists ask for all rows again at every scroll step. */
export const ListRow = memo(Row, (last, next) => DRAWN_FROM.every((name) => last[name] === next[name])) as typeof Row;
