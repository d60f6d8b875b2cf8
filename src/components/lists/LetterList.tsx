import { type ReactElement, useRef } from 'react';
import { type SectionList as PlatformSectionList, type SectionListProps, StyleSheet, Text, View } from 'react-native';
import { moderateScale, themeMap } from '#/theme';
import type { LetterSection } from '#/utils/text/pinyin';
import { LetterBar } from './LetterBar';
import { SectionList } from './SectionList';
import type { ListStateProps } from './useListSettings';

const HEADER_HEIGHT = moderateScale(26);

interface LetterListProps<Item> extends ListStateProps, Pick<SectionListProps<Item>, 'initialNumToRender'> {
  sections: LetterSection<Item>[];
  /** Height of every row, in points. */
  rowHeight: number;
  /** Shows the touched letter in a smaller circle. */
  hasSmallTip?: boolean;
  keyExtractor: (item: Item) => string;
  renderItem: (item: Item) => ReactElement;
}

/** Computes the offset of every heading, row and (empty) section footer, for jumps to letters not rendered yet. */
function layOut(sections: LetterSection<unknown>[], rowHeight: number) {
  const lengths = sections.flatMap(({ data }) => [HEADER_HEIGHT, ...data.map(() => rowHeight), 0]);
  let offset = 0;
  return lengths.map((length, index) => {
    const layout = { length, offset, index };
    offset += length;
    return layout;
  });
}

/** A list grouped by first letters, with an alphabet at the edge to jump to one. */
export function LetterList<Item extends object>({
  sections,
  rowHeight,
  hasSmallTip,
  keyExtractor,
  renderItem,
  ...settings
}: LetterListProps<Item>) {
  const list = useRef<PlatformSectionList<Item, LetterSection<Item>>>(null);
  const layouts = layOut(sections, rowHeight);
  function scrollToSection(letter: string) {
    const sectionIndex = sections.findIndex(({ title }) => title === letter);
    if (sectionIndex >= 0) list.current?.scrollToLocation({ sectionIndex, itemIndex: 0 });
  }
  return (
    <View style={styles.body}>
      <SectionList
        ref={list}
        {...settings}
        sections={sections}
        keyExtractor={keyExtractor}
        getItemLayout={(_, index) => layouts[index]!}
        // The computed offsets leave no space for separators.
        ItemSeparatorComponent={null}
        stickySectionHeadersEnabled
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        renderSectionHeader={({ section }) => (
          <Text allowFontScaling={false} style={styles.letter}>
            {section.title}
          </Text>
        )}
        renderItem={({ item }) => renderItem(item)}
      />
      <LetterBar hasSmallTip={hasSmallTip} onTouch={scrollToSection} />
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  letter: {
    height: HEADER_HEIGHT,
    paddingHorizontal: moderateScale(16),
    fontSize: moderateScale(13),
    lineHeight: HEADER_HEIGHT,
    color: themeMap.$BlackM,
    backgroundColor: '#F4F5F7',
  },
});
