import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { PageView, TabBarScrollable } from '#/components';
import { useRequest } from '#/loading';
import { useParams } from '#/navigation';
import { reportError } from '#/platform/reportError';
import { useBeforeLoginEnds, useIsLogin } from '#/store/logins';
import { scaleStyle } from '#/theme';
import { SearchResultTabs } from './components/SearchResultTabs';
import { SearchTitle } from './components/SearchTitle';
import { TrashButton, WordSection } from './components/WordSection';
import { newsHistory } from './history';
import { RESULT_TABS } from './news/resultLists';
import { useHotWords } from './useHotWords';

/** The search history and popular searches, shown before the first search. */
function Suggestions({ onPick }: { onPick: (word: string) => void }) {
  const history = useRequest(newsHistory.read, { key: useIsLogin() });
  const { value: hotWords } = useHotWords();
  const clear = () => newsHistory.clear().then(history.reload, reportError);
  return (
    <ScrollView keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag">
      {!!history.value?.length && (
        <>
          <WordSection
            title="歷史記錄"
            words={history.value}
            controls={<TrashButton onPress={clear} />}
            onPick={onPick}
            style={styles.section}
          />
          <View style={styles.line} />
        </>
      )}
      {hotWords && <WordSection title="熱搜推薦" words={hotWords} onPick={onPick} style={styles.section} />}
    </ScrollView>
  );
}

const NO_SEARCH = { keyWord: '', count: 0 };

export default function SearchScreen() {
  const { selectIndex = 0 } = useParams('Search') ?? {};
  const [text, setText] = useState('');
  // `count` increases with every search, so that searching for the same word again reloads the results.
  const [{ keyWord, count }, setSearch] = useState(NO_SEARCH);

  useBeforeLoginEnds(() => {
    setText('');
    setSearch(NO_SEARCH);
  });

  function search(word: string) {
    if (!word) return;
    setText(word);
    setSearch({ keyWord: word, count: count + 1 });
    newsHistory.add(word).catch(reportError);
  }

  return (
    <PageView isWhite headerHide reachesEdge={false}>
      <SearchTitle hasSearchKey value={text} onChangeText={setText} goSearch={() => search(text)} />
      {keyWord ? (
        <SearchResultTabs
          tabs={RESULT_TABS}
          keyWord={keyWord}
          searchKey={count}
          // Web pages pass `selectIndex` as a string.
          selectIndex={Number(selectIndex)}
          renderBar={(state) => <TabBarScrollable {...state} tabLength={RESULT_TABS.length} position="left" />}
        />
      ) : (
        <Suggestions onPick={search} />
      )}
    </PageView>
  );
}

const styles = scaleStyle({
  section: { gap: 18, marginTop: 50 },
  line: { height: 1, marginTop: 22, marginHorizontal: 30, backgroundColor: '$Divider' },
});
