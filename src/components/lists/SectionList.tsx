import type { ReactElement, Ref } from 'react';
import {
  type DefaultSectionT,
  SectionList as PlatformSectionList,
  type SectionListData,
  type SectionListProps as PlatformSectionListProps,
} from 'react-native';
import { themeMap } from '#/theme';
import { Divider } from '../page/Divider';
import { ListRow, type RowInfo } from './ListRow';
import { type ListStateProps, useListSettings } from './useListSettings';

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
  renderItem,
  ...props
}: SectionListProps<Item, Section>) {
  const isEmpty = sections.length === 0;
  return (
    <PlatformSectionList
      // A new key resets the scroll position when the list changes between empty and filled.
      key={isEmpty ? 'SECTION_LIST_EMPTY' : 'SECTION_LIST_DATA'}
      sections={sections}
      renderItem={
        renderItem &&
        (({ item, index, section }) => (
          <ListRow item={item} index={index} section={section} renderItem={renderItem} extraData={props.extraData} />
        ))
      }
      keyExtractor={(_, position) => String(position)}
      ItemSeparatorComponent={Separator}
      {...useListSettings(isEmpty, props)}
    />
  );
}

const Separator = () => <Divider height={1} color={themeMap.$PageBg} />;
