import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import emptyPicture from '#/assets/pictures/empty.svg';
import { Alert, DotIndicator, Image, PageView, PressView } from '#/components';
import { useRequest } from '#/loading';
import { dismissKeyboard, onKeyboard } from '#/platform/device/keyboard';
import { reportError } from '#/platform/reportError';
import { setKeyboardPans } from '#/platform/views/keyboardViews';
import { useBeforeLoginEnds, useIsLogin } from '#/store/logins';
import { moderateScale, themeMap } from '#/theme';
import { SearchResultTabs } from './components/SearchResultTabs';
import { SearchTitle } from './components/SearchTitle';
import { TrashButton, WordSection } from './components/WordSection';
import { videoHistory } from './history';
import { RESULT_TABS } from './shortVideo/resultGrids';
import { ResultTabBar } from './shortVideo/ResultTabBar';
import { useHotWords } from './useHotWords';

/** Milliseconds to wait, because closing sheets of the previous screen still reset the keyboard mode. */
const PAN_DELAY = 500;

/** While focused, the screen is moved up by the keyboard, not resized. */
function usePanningKeyboard() {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => setKeyboardPans(true), PAN_DELAY);
    // Android's back key hides the keyboard but leaves the focus in the field.
    const stopListening = onKeyboard('hide', dismissKeyboard);
    return () => {
      clearTimeout(timer);
      stopListening();
      setKeyboardPans(false);
    };
  }, [isFocused]);
}

/** The search history and popular searches, shown before the first search. */
function Suggestions({ onPick }: { onPick: (word: string) => void }) {
  const { value: hotWords = [], isLoading } = useHotWords();
  return (
    <ScrollView keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag">
      <History onPick={onPick} />
      <WordSection
        title="熱搜推薦"
        words={hotWords}
        empty={isLoading ? <DotIndicator /> : <NoWords />}
        onPick={onPick}
      />
    </ScrollView>
  );
}

function History({ onPick }: { onPick: (word: string) => void }) {
  const { value: words = [], isLoading, reload } = useRequest(videoHistory.read, { key: useIsLogin() });
  const [isDeleting, setDeleting] = useState(false);
  const stopDeleting = () => setDeleting(false);

  function deleteAll() {
    stopDeleting();
    videoHistory.clear().then(reload, reportError);
  }
  const handleAllDelete = () =>
    Alert.alert('提示', '確定要清空歷史記錄嗎？', [
      { text: '取消', style: 'cancel', onPress: stopDeleting },
      { text: '確認', onPress: deleteAll },
    ]);

  const controls = isDeleting ? (
    <>
      <Control text="全部刪除" color={themeMap.$Primary} onPress={handleAllDelete} />
      <Control text="取消" color={themeMap.$BlackL} onPress={stopDeleting} />
    </>
  ) : (
    <TrashButton onPress={() => setDeleting(true)} />
  );
  return (
    <WordSection
      title="歷史記錄"
      words={words}
      controls={words.length > 0 && controls}
      empty={!isLoading && <NoWords />}
      onPick={onPick}
      onDelete={isDeleting ? (word) => videoHistory.remove(word).then(reload, reportError) : undefined}
    />
  );
}

const Control = ({ text, color, onPress }: { text: string; color: string; onPress: () => void }) => (
  <PressView hitSlop={8} onPress={onPress}>
    <Text style={[styles.control, { color }]}>{text}</Text>
  </PressView>
);

const NoWords = () => <Image src={emptyPicture} resizeMode="contain" style={styles.empty} />;

export default function ShortVideoSearchScreen() {
  const [text, setText] = useState('');
  // Undefined before the first search. An empty string is a valid search that finds everything.
  const [keyWord, setKeyWord] = useState<string>();
  usePanningKeyboard();

  useBeforeLoginEnds(() => {
    setText('');
    setKeyWord(undefined);
  });

  function search(word: string) {
    setText(word);
    setKeyWord(word);
    if (word) videoHistory.add(word).catch(reportError);
  }

  return (
    <PageView isWhite headerHide reachesEdge={false}>
      <SearchTitle value={text} onChangeText={setText} goSearch={() => search(text)} />
      {keyWord === undefined ? (
        <Suggestions onPick={search} />
      ) : (
        <SearchResultTabs tabs={RESULT_TABS} keyWord={keyWord} renderBar={(state) => <ResultTabBar {...state} />} />
      )}
    </PageView>
  );
}

const styles = StyleSheet.create({
  control: { fontSize: moderateScale(12) },
  empty: { alignSelf: 'center', width: moderateScale(60), height: moderateScale(50) },
});
