import { useIsFocused } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { LetterList, PageView, PressView, TextInput, Toast } from '#/components';
import { useParams, useStackNavigation } from '#/navigation';
import { FittingText } from '#/platform/views/FittingText';
import { setKeyboardPans } from '#/platform/views/keyboardViews';
import { saveAreaCodeList } from '#/store/slices/mainReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { moderateScale, themeMap } from '#/theme';
import { dialCode, phoneAreaCode } from '#/utils/callingCodes';
import { i18n } from '#/utils/i18n';
import { fuzzySearch, processData } from '#/utils/text/pinyin';

const ROW_HEIGHT = moderateScale(44);

export default function CountryScreen() {
  const navigation = useStackNavigation();
  const params = useParams('CountryPage');
  const dispatch = useAppDispatch();
  const areaCodeList = useAppSelector(({ mainReducer }) => mainReducer.areaCodeList);
  const typed = useRef('');
  const [searched, setSearched] = useState('');
  const isFocused = useIsFocused();

  const sections = fuzzySearch(areaCodeList, searched);

  // Runs before the first frame, which would otherwise show an empty list.
  useLayoutEffect(() => {
    const areas = phoneAreaCode.map((code) => ({ code, title: i18n(code) }));
    dispatch(saveAreaCodeList(processData(areas)));
  }, [dispatch]);

  // Keeps the height of the list while the keyboard is open.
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
            <FittingText style={styles.searchText}>搜索</FittingText>
          </PressView>
        ),
      }}
    >
      <LetterList
        sections={sections}
        rowHeight={ROW_HEIGHT}
        // Rendered as a whole, so that a jump to a letter shows no blank rows.
        initialNumToRender={Infinity}
        keyExtractor={({ code }) => code}
        renderItem={({ code, title }) => (
          <PressView style={styles.row} onPress={() => handleSelect(code)}>
            <Text numberOfLines={1} style={styles.name}>
              {title}
            </Text>
            <Text style={styles.code}>{dialCode(code)}</Text>
          </PressView>
        )}
      />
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
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(12),
    height: ROW_HEIGHT,
    marginLeft: moderateScale(16),
    marginRight: moderateScale(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: themeMap.$Divider,
  },
  name: { flex: 1, fontSize: moderateScale(15), color: themeMap.$BlackS },
  code: { fontSize: moderateScale(14), color: themeMap.$BlackL },
});
