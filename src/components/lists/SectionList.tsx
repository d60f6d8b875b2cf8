import type { Ref } from 'react';
import {
  type DefaultSectionT,
  SectionList as PlatformSectionList,
  type SectionListProps as PlatformSectionListProps,
} from 'react-native';
import { themeMap } from '#/utils/theme';
import { Divider } from '../page/Divider';
import { Empty } from './Empty';
import { ListRow } from './ListRow';
import { listStyles, rowBudget } from './listStyles';
import { LoadMoreView } from './LoadMoreView';
import { RefreshControl } from './RefreshControl';

interface SectionListProps<Item, Section> extends Omit<
  PlatformSectionListProps<Item, Section>,
  'sections' | 'refreshing' | 'onRefresh'
> {
  sections?: PlatformSectionListProps<Item, Section>['sections'];
  /** False while more rows can come. */
  isEnd?: boolean;
  refreshing?: boolean;
  /** Without it the list cannot be pulled. */
  onRefresh?: () => void;
  ref?: Ref<PlatformSectionList<Item, Section>>;
}

export function SectionList<Item, Section = DefaultSectionT>({
  sections = [],
  isEnd = true,
  refreshing = false,
  onRefresh,
  renderItem,
  ...rest
}: SectionListProps<Item, Section>) {
  const isEmpty = sections.length === 0;
  return (
    <PlatformSectionList
      key={isEmpty ? 'SECTION_LIST_EMPTY' : 'SECTION_LIST_DATA'}
      sections={sections}
      renderItem={renderItem && ((row) => <ListRow {...row} renderItem={renderItem} />)}
      keyExtractor={(_, position) => String(position)}
      ItemSeparatorComponent={Separator}
      // Until the first rows have come nobody knows whether there are any.
      ListEmptyComponent={refreshing ? null : <Empty />}
      ListFooterComponent={isEmpty ? null : <LoadMoreView isNotMore={isEnd} style={listStyles.end} />}
      contentContainerStyle={isEmpty && listStyles.empty}
      refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      initialNumToRender={10}
      onEndReachedThreshold={0.2}
      {...rowBudget}
      {...rest}
    />
  );
}

const Separator = () => <Divider height={1} color={themeMap.$PageBg} />;
