import { StyleSheet, Text } from 'react-native';
import type { MiddleEllipsisTextProps } from './MiddleEllipsisText';

/** Number of characters at the end that are always visible. */
const ENDING = 8;

/** Browsers shorten texts only at the end, so the ending is a separate text. */
export function MiddleEllipsisText({ children = '', style }: MiddleEllipsisTextProps) {
  const characters = Array.from(new Intl.Segmenter().segment(children), ({ segment }) => segment);
  return (
    // Without a name, screen readers would put a space between the two parts.
    <Text role="group" aria-label={children} numberOfLines={1} style={[style, styles.line]}>
      <Text numberOfLines={1} style={styles.beginning}>
        {characters.slice(0, -ENDING).join('')}
      </Text>
      <Text style={styles.ending}>{characters.slice(-ENDING).join('')}</Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { display: 'flex' },
  // Without `pre`, a space between the two parts would be lost.
  beginning: { flexShrink: 1, whiteSpace: 'pre' } as object,
  ending: { flexShrink: 0, whiteSpace: 'pre' } as object,
});
