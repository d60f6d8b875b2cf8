import { useState } from 'react';
import { PageView, TabBarScrollable } from '#/components';
import { reportError } from '#/platform/reportError';
import { useParams } from '#/navigation';
import { useBeforeLoginEnds } from '#/store/logins';
import { SearchResultTabs } from './components/SearchResultTabs';
import { SearchTitle } from './components/SearchTitle';
import { newsHistory } from './history';
import { RESULT_TABS } from './news/resultLists';
import { Suggestions } from './news/Suggestions';

const NO_SEARCH = { keyWord: '', count: 0 };

export default function SearchScreen() {
  const { selectIndex = 0 } = useParams('Search') ?? {};
  const [text, setText] = useState('');
  // The count makes searching for the same word again a new search.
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
          selectIndex={Number(selectIndex)}
          renderBar={(state) => <TabBarScrollable {...state} tabLength={4} position="left" />}
        />
      ) : (
        <Suggestions onPick={search} />
      )}
    </PageView>
  );
}
