import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/components';
import { scalePx, scaleStyle } from '#/theme';

interface ExampleProps {
  /** The example's title: the component or function as written in code. */
  title: string;
  /** The last result of the example. */
  answer?: unknown;
  /** For components that fill the width of the screen. */
  isWide?: boolean;
  children: ReactNode;
}

/** A card that shows one component of the kit in several states. */
export const Example = ({ title, answer, isWide, children }: ExampleProps) => (
  <View style={[styles.card, isWide && styles.wideCard]} aria-label={title} role="region">
    <Text accessibilityRole="header" style={[styles.title, isWide && styles.wideText]}>
      {title}
    </Text>
    {children}
    {answer !== undefined && (
      <Text role="status" style={[styles.answer, isWide && styles.wideText]}>
        {typeof answer === 'string' ? answer : JSON.stringify(answer)}
      </Text>
    )}
  </View>
);

/** A row of buttons that run an example. */
export const Tries = ({ tries }: { tries: Record<string, () => void> }) => (
  <View style={styles.tries}>
    {Object.entries(tries).map(([name, run]) => (
      <Button key={name} type="Outline" title={name} style={styles.try} textStyle={styles.tryText} onPress={run} />
    ))}
  </View>
);

const styles = scaleStyle({
  card: { marginBottom: 20, padding: 24, borderRadius: 16, backgroundColor: '$White' },
  title: { marginBottom: 20, fontSize: 28, fontWeight: '600', color: '$BlackS' },
  answer: { marginTop: 20, fontSize: 24, color: '$BlackL' },
  wideCard: { marginHorizontal: -scalePx(20), paddingHorizontal: 0, borderRadius: 0 },
  // Lines up with the texts of the other cards.
  wideText: { marginHorizontal: 44 },
  tries: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  try: { height: 64, paddingHorizontal: 20, borderRadius: 32 },
  tryText: { fontSize: 26 },
});
