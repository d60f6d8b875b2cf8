import { type ReactNode, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Alert, Divider, Icon, PageView, PressView, Toast } from '#/components';
import { useStackNavigation } from '#/navigation';
import { useBeforeLoginEnds } from '#/store/logins';
import { setHistorySearch } from '#/store/slices/persistReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { toKeyword } from './keyword';
import { SearchField } from './SearchField';

interface WordGroupProps {
  title: string;
  /** A button at the end of the title's row. */
  control?: ReactNode;
  words: readonly string[];
  onPick: (word: string) => void;
}

const WordGroup = ({ title, control, words, onPick }: WordGroupProps) => (
  <View role="region" aria-label={title} style={styles.group}>
    <View style={styles.header}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {control}
    </View>
    <View style={styles.words}>
      {words.map((word) => (
        <PressView key={word} style={styles.word} onPress={() => onPick(word)}>
          <Text numberOfLines={1} style={styles.text}>
            {word}
          </Text>
        </PressView>
      ))}
    </View>
  </View>
);

const BIJIA_HOT_WORDS = ['潔面露', '爽膚水', '肌底精華液', '面膜', '眼霜', '空氣淨化機', '口紅', '和牛', '項鏈'];
const MAX_HISTORY = 10;

export default function BijiaSearchScreen() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const history = useAppSelector(({ persistReducer }) => persistReducer.historySearch);
  const [text, setText] = useState('');
  // The next user must not see what this one has typed.
  useBeforeLoginEnds(() => setText(''));

  const showResults = (search: string) => navigation.push('bijiaSearchResult', { search });

  function handleSearch(entered: string) {
    const keyword = toKeyword(entered);
    if (!keyword) return;
    const others = history.filter((word) => word !== keyword);
    dispatch(setHistorySearch([keyword, ...others].slice(0, MAX_HISTORY)));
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

const styles = scaleStyle({
  group: { paddingHorizontal: 24, paddingTop: 24, paddingBottom: 30 },
  header: { height: 60, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 28, fontWeight: '$Medium', color: '$BlackS' },
  words: { flexDirection: 'row', flexWrap: 'wrap', gap: 20, marginTop: 12 },
  word: {
    maxWidth: '100%',
    height: 60,
    justifyContent: 'center',
    paddingHorizontal: 26,
    borderRadius: 30,
    backgroundColor: '$PageBg',
  },
  text: { fontSize: 26, color: '$BlackM' },
});
