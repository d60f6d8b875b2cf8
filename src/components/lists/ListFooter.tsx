import { Text, View } from 'react-native';
import { scaleStyle } from '#/theme';
import { Loading } from '../overlays/Loading';

interface ListFooterProps {
  isEnd?: boolean;
  isLoadMore?: boolean;
}

export function ListFooter({ isEnd, isLoadMore }: ListFooterProps) {
  return (
    <View style={styles.bar}>
      {isEnd ? <Text style={styles.text}>沒有更多數據了</Text> : isLoadMore && <Loading />}
    </View>
  );
}

const styles = scaleStyle({
  bar: { height: 50, justifyContent: 'center', alignItems: 'center' },
  text: { fontSize: 24, color: '$BlackL' },
});
