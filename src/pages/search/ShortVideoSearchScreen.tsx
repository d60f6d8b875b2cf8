import { useState } from 'react';
import { PageView } from '#/components';
import { reportError } from '#/platform/reportError';
import { useBeforeLoginEnds } from '#/store/logins';
import { SearchResultTabs } from './components/SearchResultTabs';
import { SearchTitle } from './components/SearchTitle';
import { videoHistory } from './history';
import { RESULT_TABS } from './shortVideo/resultGrids';
import { ResultTabBar } from './shortVideo/ResultTabBar';
import { Suggestions } from './shortVideo/Suggestions';
import { usePanningKeyboard } from './shortVideo/usePanningKeyboard';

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
