import { useRef } from 'react';
import { FlatList, Text, View } from 'react-native';
import { RefreshControl } from '#/components';
import { scaleStyle } from '#/utils/theme';

const NOTICE =
  '歡迎來到直播間！我們倡導綠色健康直播，不提倡未成年人進行充值。直播內容和評論嚴禁包含政治、低俗、色情等內容。';

interface Talk {
  UserName: string;
  Text: string;
}

interface TalkListProps {
  talkList?: readonly Talk[];
  refreshing?: boolean;
  pullToRefresh?: () => void;
}

/** The plain chat of the rooms that talk over the broker; each new line brings the end into view. */
export function TalkList({ talkList = [], refreshing = false, pullToRefresh }: TalkListProps) {
  const list = useRef<FlatList<Talk>>(null);
  const newest = talkList.at(-1);
  /** The newest line when the user turned to older ones; until another comes, the list stays where they put it. */
  const leftAt = useRef<Talk>(undefined);

  function leaveEnd() {
    leftAt.current = newest;
  }

  function showOlder() {
    leaveEnd();
    pullToRefresh?.();
  }

  function followEnd(_width: number, height: number) {
    if (leftAt.current !== newest) list.current?.scrollToOffset({ offset: height, animated: false });
  }

  return (
    <View style={styles.column}>
      <Text style={[styles.line, styles.notice]}>{NOTICE}</Text>
      <FlatList
        ref={list}
        role="log"
        accessibilityLabel="聊天"
        data={talkList}
        keyExtractor={(_, position) => String(position)}
        renderItem={renderTalk}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={showOlder} />}
        onScrollBeginDrag={leaveEnd}
        onContentSizeChange={followEnd}
      />
    </View>
  );
}

const renderTalk = ({ item }: { item: Talk }) => (
  <Text style={styles.line}>
    <Text style={styles.name}>{item.UserName}：</Text>
    {item.Text}
  </Text>
);

const styles = scaleStyle({
  column: { flex: 1, width: '100%', backgroundColor: '$White' },
  line: { paddingHorizontal: 30, paddingVertical: 8, fontSize: 28, lineHeight: 40, color: '$BlackS' },
  notice: { paddingTop: 20, fontSize: 26, color: '#FF742F' },
  name: { color: '$BlackL' },
});
