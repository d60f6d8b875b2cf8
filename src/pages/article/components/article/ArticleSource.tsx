import { Text, View } from 'react-native';
import { PressView } from '#/components';
import type { ContentItem } from '#/net/contract/items';
import { reportError } from '#/platform/reportError';
import { openAddress } from '#/platform/connections/links';
import { dialogColors, scaleStyle } from '#/theme';

export function ArticleSource({ item: { Source, SourceURL = '' } }: { item: ContentItem }) {
  if (!Source && !SourceURL) return null;
  return (
    <View style={styles.lines}>
      <Text style={styles.source}>来源: {Source || SourceURL}</Text>
      {/^https?:\/\//i.test(SourceURL) && (
        <PressView accessibilityRole="link" hitSlop={8} onPress={() => openAddress(SourceURL).catch(reportError)}>
          <Text style={styles.link}>{'>>查看原文'}</Text>
        </PressView>
      )}
    </View>
  );
}

const styles = scaleStyle({
  lines: { alignItems: 'flex-start', gap: 16, marginTop: 20 },
  source: { maxWidth: '100%', fontSize: 26, color: '$BlackL' },
  link: { fontSize: 26, color: dialogColors.themeBlueColor },
});
