import { useIsFocused } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type SectionList as PlatformSectionList, StyleSheet, Text, View } from 'react-native';
import { PageView, PressView, SectionList, TextInput, Toast } from '#/components';
import { setKeyboardPans } from '#/platform/views/keyboardViews';
import { saveAreaCodeList } from '#/store/actions/main';
import type { AreaCodeSection } from '#/store/slices/mainReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { phoneAreaCode } from '#/utils/callingCodes';
import { i18n } from '#/utils/i18n';
import { useParams, useStackNavigation } from '#/utils/navigation';
import { fuzzySearch, processData } from '#/utils/text/pinyin';
import { moderateScale, themeMap } from '#/utils/theme';
import { LetterBar } from './components/LetterBar';

const heights = { header: moderateScale(26), row: moderateScale(44), footer: 0 };

/** Where each entry of the list lies, so that it can jump to letters that it has not drawn. */
function layOut(sections: AreaCodeSection[]) {
  let offset = 0;
  return sections
    .flatMap(({ data }) => [heights.header, ...data.map(() => heights.row), heights.footer])
    .map((length, index) => {
      const entry = { length, offset, index };
      offset += length;
      return entry;
    });
}

export default function CountryScreen() {
  const navigation = useStackNavigation();
  const params = useParams('CountryPage');
  const dispatch = useAppDispatch();
  const areaCodeList = useAppSelector(({ mainReducer }) => mainReducer.areaCodeList);
  const typed = useRef('');
  const [searched, setSearched] = useState('');
  const list = useRef<PlatformSectionList<AreaCodeSection['data'][number], AreaCodeSection>>(null);
  const isFocused = useIsFocused();

  const sections = fuzzySearch(areaCodeList, searched);
  const layouts = layOut(sections);

  useLayoutEffect(() => {
    const areas = phoneAreaCode.map((code) => ({ code, title: i18n(code) }));
    dispatch(saveAreaCodeList(processData(areas, 'title')));
  }, [dispatch]);

  useEffect(() => {
    if (!isFocused) return;
    setKeyboardPans(true);
    return () => setKeyboardPans(false);
  }, [isFocused]);

  function handleInputChange(text: string) {
    typed.current = text;
    if (!text) setSearched('');
  }

  function handleClickToSearch() {
    if (typed.current) setSearched(typed.current);
    else Toast.showWarn('請輸入關鍵字或區號');
  }

  function handleSelect(code: string) {
    params?.callback?.(code);
    navigation.goBack();
  }

  function scrollToSection(letter: string) {
    const sectionIndex = sections.findIndex(({ title }) => title === letter);
    if (sectionIndex >= 0) list.current?.scrollToLocation({ sectionIndex, itemIndex: 0 });
  }

  return (
    <PageView
      isWhite
      headerObj={{
        centerContainerStyle: styles.searchSlot,
        centerComponent: () => (
          <TextInput
            accessibilityLabel="請輸入關鍵字或區號"
            placeholder="請輸入關鍵字或區號"
            placeholderTextColor="#A6A9B0"
            onChangeText={handleInputChange}
            style={styles.search}
          />
        ),
        rightComponent: (
          <PressView hitSlop={10} onPress={handleClickToSearch}>
            <Text style={styles.searchText}>搜索</Text>
          </PressView>
        ),
      }}
    >
      <View style={styles.body}>
        <SectionList
          ref={list}
          sections={sections}
          keyExtractor={({ code }) => code}
          initialNumToRender={phoneAreaCode.length}
          getItemLayout={(_, index) => layouts[index] ?? { length: 0, offset: 0, index }}
          ItemSeparatorComponent={null}
          stickySectionHeadersEnabled
          keyboardDismissMode="on-drag"
          keyboardShouldPersistTaps="handled"
          renderSectionHeader={({ section }) => <Text style={styles.letter}>{section.title}</Text>}
          renderItem={({ item: { code, title } }) => (
            <PressView style={styles.row} onPress={() => handleSelect(code)}>
              <Text numberOfLines={1} style={styles.name}>
                {title}
              </Text>
              <Text style={styles.code}>+{code}</Text>
            </PressView>
          )}
        />
        <LetterBar onTouch={scrollToSection} />
      </View>
    </PageView>
  );
}

const styles = StyleSheet.create({
  searchSlot: { flex: 6 },
  search: {
    width: '100%',
    height: moderateScale(32),
    paddingHorizontal: moderateScale(14),
    borderRadius: moderateScale(16),
    fontSize: moderateScale(13),
    backgroundColor: '#F4F5F7',
  },
  searchText: { fontSize: moderateScale(14), color: themeMap.$BlackS },
  body: { flex: 1 },
  letter: {
    height: heights.header,
    paddingHorizontal: moderateScale(16),
    fontSize: moderateScale(13),
    lineHeight: heights.header,
    color: themeMap.$BlackM,
    backgroundColor: '#F4F5F7',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(12),
    height: heights.row,
    marginLeft: moderateScale(16),
    marginRight: moderateScale(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: themeMap.$Divider,
  },
  name: { flex: 1, fontSize: moderateScale(15), color: themeMap.$BlackS },
  code: { fontSize: moderateScale(14), color: themeMap.$BlackL },
});
