import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { RefreshControl } from '#/components';
import type { useEndInView } from '#/features/liveRoom';
import type { RoomChatMessage } from '#/net/contract/comments';
import { dialogColors, scaleStyle } from '#/theme';

const NOTICE =
  '歡迎來到直播間！我們倡導綠色健康直播，不提倡未成年人進行充值。直播內容和評論嚴禁包含政治、低俗、色情等內容。';

/** Number of messages rendered at first, and added whenever the user pulls down. */
const DRAWN_MESSAGES = 100;

interface TalkListProps {
  talkList?: readonly RoomChatMessage[];
  /** Keeps the newest message in view. */
  end: ReturnType<typeof useEndInView>;
  refreshing?: boolean;
  pullToRefresh?: () => void;
}

/** The chat of rooms that use the message broker. Its end stays in view, unless the user reads earlier messages. */
export function TalkList({ talkList = [], end, refreshing = false, pullToRefresh }: TalkListProps) {
  const { list, handleNewLines, letGo, listener } = end;
  const [drawn, setDrawn] = useState(DRAWN_MESSAGES);
  const first = Math.max(0, talkList.length - drawn);
  const newest = talkList.at(-1);

  const follow = useEffectEvent(() => handleNewLines());
  // Older messages, which are added above, must not move the list to its end.
  useLayoutEffect(() => follow(), [newest]);

  function showOlder() {
    letGo();
    // Counts from the messages that exist: pulling down often in a short chat must not raise the limit.
    setDrawn(Math.min(drawn, talkList.length) + DRAWN_MESSAGES);
    if (first === 0) pullToRefresh?.();
  }

  return (
    <View style={styles.column}>
      <Text style={[styles.line, styles.notice]}>{NOTICE}</Text>
      <ScrollView
        {...listener}
        ref={list}
        role="log"
        accessibilityLabel="聊天"
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={showOlder} />}
      >
        {/* Messages have no id, and some have no text. */}
        {talkList.slice(first).map((talk, index) => talk.Text !== '' && <TalkLine key={first + index} talk={talk} />)}
      </ScrollView>
    </View>
  );
}

const TalkLine = ({ talk }: { talk: RoomChatMessage }) => (
  <Text style={styles.line}>
    <Text style={styles.name}>{talk.UserName}：</Text>
    {talk.Text}
  </Text>
);

const styles = scaleStyle({
  column: { flex: 1, width: '100%', backgroundColor: '$White' },
  line: { paddingHorizontal: 30, paddingVertical: 8, fontSize: 28, lineHeight: 40, color: '$BlackS' },
  notice: { paddingTop: 20, fontSize: 26, color: dialogColors.themeOrangeColor },
  name: { color: '$BlackL' },
});
