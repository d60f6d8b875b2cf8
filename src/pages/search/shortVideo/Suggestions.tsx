import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import emptyPicture from '#/assets/pictures/empty.svg';
import { Alert, DotIndicator, Image, PressView } from '#/components';
import { reportError } from '#/platform/reportError';
import { useIsLogin } from '#/store/logins';
import { useRequest } from '#/loading';
import { moderateScale, themeMap } from '#/theme';
import { TrashButton, WordSection } from '../components/WordSection';
import { useHotWords } from '../useHotWords';
import { videoHistory } from '../history';

interface SuggestionsProps {
  onPick: (word: string) => void;
}

/** The search history and popular searches, shown before the first search. */
export function Suggestions({ onPick }: SuggestionsProps) {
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

function History({ onPick }: SuggestionsProps) {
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

const styles = StyleSheet.create({
  control: { fontSize: moderateScale(12) },
  empty: { alignSelf: 'center', width: moderateScale(60), height: moderateScale(50) },
});
