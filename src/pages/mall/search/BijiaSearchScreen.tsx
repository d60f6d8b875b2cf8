import { useState } from 'react';
import { ScrollView } from 'react-native';
import { Alert, Divider, Icon, PageView, PressView, Toast } from '#/components';
import { useBeforeLoginEnds } from '#/store/logins';
import { setHistorySearch } from '#/store/slices/persistReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { useStackNavigation } from '#/navigation';
import { scalePx, themeMap } from '#/theme';
import { toKeyword } from './keyword';
import { SearchField } from './SearchField';
import { WordGroup } from './WordGroup';

const BIJIA_HOT_WORDS = ['潔面露', '爽膚水', '肌底精華液', '面膜', '眼霜', '空氣淨化機', '口紅', '和牛', '項鏈'];
const MAX_RECENT = 10;

export default function BijiaSearchScreen() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const history = useAppSelector(({ persistReducer }) => persistReducer.historySearch);
  const [text, setText] = useState('');
  useBeforeLoginEnds(() => setText(''));

  const showResults = (search: string) => navigation.push('bijiaSearchResult', { search });

  function handleSearch(entered: string) {
    const keyword = toKeyword(entered);
    if (!keyword) return;
    const others = history.filter((word) => word !== keyword);
    dispatch(setHistorySearch([keyword, ...others].slice(0, MAX_RECENT)));
    showResults(keyword);
  }

  function clear() {
    dispatch(setHistorySearch([]));
    Toast.showSuccess('清除成功！');
  }

  const askToClear = () =>
    Alert.alert('提示', '確認清除全部歷史記錄？', [
      { text: '取消', style: 'cancel' },
      { text: '確認', onPress: clear },
    ]);

  return (
    <PageView isWhite>
      <SearchField value={text} onChangeText={setText} onSearch={() => handleSearch(text)} />
      <ScrollView keyboardShouldPersistTaps="handled">
        {history.length > 0 && (
          <>
            <WordGroup
              title="搜索結果"
              words={history}
              control={
                <PressView accessibilityLabel="清除歷史記錄" hitSlop={12} onPress={askToClear}>
                  <Icon name="delete" size={scalePx(36)} color={themeMap.$BlackL} />
                </PressView>
              }
              onPick={handleSearch}
            />
            <Divider color={themeMap.$Divider} />
          </>
        )}
        <WordGroup title="熱門搜索" words={BIJIA_HOT_WORDS} onPick={showResults} />
      </ScrollView>
    </PageView>
  );
}
