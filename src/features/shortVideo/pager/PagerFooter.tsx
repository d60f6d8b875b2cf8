import { StyleSheet } from 'react-native';
import { LoadMoreView } from '#/components';
import { moderateScale } from '#/theme';

export const FOOTER_HEIGHT = Math.round(moderateScale(40));

export function PagerFooter({ isEnd, onRetry }: { isEnd: boolean; onRetry?: () => void }) {
  return <LoadMoreView isNotMore={isEnd} onRetry={onRetry} style={styles.footer} />;
}

const styles = StyleSheet.create({ footer: { flex: 1, paddingBottom: 0 } });
