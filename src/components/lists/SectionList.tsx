import type { ReactElement, Ref } from 'react';
import {
  type DefaultSectionT,
  SectionList as PlatformSectionList,
  type SectionListData,
  type SectionListProps as PlatformSectionListProps,
} from 'react-native';
import { themeMap } from '#/utils/theme';
import { Divider } from '../page/Divider';
import { ListRow, type RowInfo } from './ListRow';
import { type ListStateProps, listStates } from './listStates';
import { RefreshControl } from './RefreshControl';
import { useScrollSettings } from './useScrollSettings';

interface SectionListProps<Item, Section>
  extends
    Omit<PlatformSectionListProps<Item, Section>, 'sections' | 'renderItem' | 'refreshing' | 'onRefresh'>,
    ListStateProps {
  sections?: PlatformSectionListProps<Item, Section>['sections'];
  renderItem?: (row: RowInfo<Item, SectionListData<Item, Section>>) => ReactElement | null;
  ref?: Ref<PlatformSectionList<Item, Section>>;
}

export function SectionList<Item, Section = DefaultSectionT>({
  sections = [],
  isEnd,
  isLoading,
  refreshing = false,
  hasFailed,
  onRefresh,
  onRetry,
  onEndReached,
  ListEmptyComponent,
  renderItem,
  onScroll,
  ...rest
}: SectionListProps<Item, Section>) {
  const [scrollSettings, isAtEnd] = useScrollSettings(onScroll);
  const states = { isEnd, isLoading, refreshing, hasFailed, onRetry, onEndReached, ListEmptyComponent };
  const isEmpty = sections.length === 0;
  return (
    <PlatformSectionList
      key={isEmpty ? 'SECTION_LIST_EMPTY' : 'SECTION_LIST_DATA'}
      sections={sections}
      renderItem={
        renderItem &&
        (({ item, index, section }) => (
          <ListRow item={item} index={index} section={section} renderItem={renderItem} extraData={rest.extraData} />
        ))
      }
      keyExtractor={(_, position) => String(position)}
      ItemSeparatorComponent={Separator}
      {...listStates(isEmpty, states, isAtEnd)}
      refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      initialNumToRender={10}
      {...scrollSettings}
      {...rest}
    />
  );
}

const Separator = () => <Divider height={1} color={themeMap.$PageBg} />;
