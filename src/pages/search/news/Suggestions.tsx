import { ScrollView, View } from 'react-native';
import { reportError } from '#/platform/reportError';
import { useIsLogin } from '#/store/logins';
import { useRequest } from '#/loading';
import { scaleStyle } from '#/theme';
import { TrashButton, WordSection } from '../components/WordSection';
import { useHotWords } from '../useHotWords';
import { newsHistory } from '../history';

/** The search history and popular searches, shown before the first search. */
export function Suggestions({ onPick }: { onPick: (word: string) => void }) {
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
          />
          <View style={styles.line} />
        </>
      )}
      {hotWords && <WordSection title="熱搜推薦" words={hotWords} onPick={onPick} />}
    </ScrollView>
  );
}

const styles = scaleStyle({ line: { height: 1, marginTop: 22, marginHorizontal: 30, backgroundColor: '$Divider' } });
