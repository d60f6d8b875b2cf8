import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { PressView } from '#/components';
import { scaleStyle } from '#/theme';

interface WordGroupProps {
  title: string;
  /** A button at the end of the title's row. */
  control?: ReactNode;
  words: readonly string[];
  onPick: (word: string) => void;
}

/** A titled group of suggested search terms. */
export const WordGroup = ({ title, control, words, onPick }: WordGroupProps) => (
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
