import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { scaleStyle } from '#/theme';

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View role="region" accessibilityLabel={title}>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

const styles = scaleStyle({
  title: { paddingTop: 30, paddingHorizontal: 30, fontSize: 30, fontWeight: '$Medium', color: '$BlackS' },
});
