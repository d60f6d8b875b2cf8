import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { cellWidth, scalePx, scaleStyle, themeMap } from '#/theme';
import { Icon } from '../images/Icon';
import { PressView } from '../pressables/PressView';

interface TitledCardProps {
  title: string;
  /** A link at the right end of the title's line. */
  link?: { text: string; onPress: () => void };
  children: ReactNode;
}

/** A white card with a title over tiles or pictures. */
export function TitledCard({ title, link, children }: TitledCardProps) {
  return (
    <View style={cardStyles.card}>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {link && (
          <PressView bounce={false} style={styles.link} onPress={link.onPress}>
            <Text style={styles.linkText}>{link.text}</Text>
            <Icon name="right" size={scalePx(28)} color={themeMap.$BlackL} />
          </PressView>
        )}
      </View>
      {children}
    </View>
  );
}

export const cardStyles = scaleStyle({
  card: { marginHorizontal: 24, marginBottom: 20, borderRadius: 20, backgroundColor: '$White' },
  /** A row of tiles, four to a line. */
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { width: `${cellWidth(4, 100)}%` },
});

const styles = scaleStyle({
  header: { height: 92, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { paddingHorizontal: 28, fontSize: 30, fontWeight: 'bold', color: '$BlackS' },
  link: { height: 92, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 24 },
  linkText: { fontSize: 24, color: '$BlackL' },
});
