import { StyleSheet, Text } from 'react-native';
import type { MiddleEllipsisTextProps } from './MiddleEllipsisText';

/** How many characters at the end always show. */
const ENDING = 8;

/** Browsers shorten texts at the end only, so the ending is a text of its own. */
export function MiddleEllipsisText({ children = '', style }: MiddleEllipsisTextProps) {
  const characters = Array.from(new Intl.Segmenter().segment(children), ({ segment }) => segment);
  return (
    <Text numberOfLines={1} style={[style, styles.line]}>
      <Text numberOfLines={1} style={styles.beginning}>
        {characters.slice(0, -ENDING).join('')}
      </Text>
      <Text style={styles.ending}>{characters.slice(-ENDING).join('')}</Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { display: 'flex' },
  // Without "pre", a blank between the two would go.
  beginning: { flexShrink: 1, whiteSpace: 'pre' } as object,
  ending: { flexShrink: 0, whiteSpace: 'pre' } as object,
});
