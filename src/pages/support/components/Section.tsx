import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { scaleStyle } from '#/theme';

interface SectionProps {
  title: string;
  isRequired?: boolean;
  error?: string | false;
  children: ReactNode;
}

export const Section = ({ title, isRequired, error, children }: SectionProps) => (
  <View role="region" aria-label={title} style={styles.section}>
    <Text style={styles.title}>
      {isRequired && <Text style={styles.red}>* </Text>}
      {title}
    </Text>
    {children}
    {!!error && <Text style={[styles.error, styles.red]}>{error}</Text>}
  </View>
);

const styles = scaleStyle({
  section: { gap: 20 },
  title: { fontSize: 30, fontWeight: 'bold', color: '$BlackS' },
  error: { fontSize: 24 },
  red: { color: '#F94344' },
});
