import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image, Loading, PressView } from '#/components';
import { TXViewSuper } from '#/features/player';
import { themeMap, windowWidth } from '#/theme';
import { ROOM_CLOSED } from '../channel/notices';
import { useRoomSocket } from '../channel/useRoomSocket';
import { handleOpenLive } from '../goToLive';
import { isFreeRoom, type LiveFeedItem } from '../liveFeedItem';
import { LIVE_STATUS } from '../liveStatus';
import { ClosedCover } from '../overlay/ClosedCover';
import { useWatchLiveTask } from '../useWatchLiveTask';
import { CoverCaption } from './CoverCaption';
import { EnterButton } from './EnterButton';

interface LiveCoverProps {
  item: LiveFeedItem;
  height: number;
  /** Whether the feed's tab is selected; otherwise the room's socket is closed. */
  isActive: boolean;
  /** Whether this is the feed's current page. */
  isPlay: boolean;
  /** Whether the feed is reloading, during which the stream is paused. */
  refreshing: boolean;
}

/** A live room as a page of the short-video feed; a tap opens the room. */
export function LiveCover({ item, height, isActive, isPlay, refreshing }: LiveCoverProps) {
  const isLiving = item.status === LIVE_STATUS.living;
  // The main service sends only running rooms; those for VIPs show only their cover here.
  const hasStream = item.isEntertainment ? isLiving : !!item.sourceUrl && isFreeRoom(item);

  const isFocused = useIsFocused();
  const [isClosed, setClosed] = useState(false);
  useRoomSocket(
    { liveId: item.id, autoConnect: item.isEntertainment && isLiving && isFocused && isActive },
    { conn: () => setClosed(false), failureMessage: ({ state }) => state === ROOM_CLOSED && setClosed(true) },
  );

  const canPlay = hasStream && !isClosed;
  const isPlaying = canPlay && isPlay && isFocused && !refreshing;
  useWatchLiveTask(isPlaying);

  const enter = () => !isClosed && handleOpenLive(item);

  return (
    <View style={[styles.page, { height }]}>
      <Image src={item.coverUrl} resizeMode="contain" backgroundColor="#000" style={styles.fill} />
      {isActive && canPlay && !isPlaying && <Loading size="large" color={themeMap.$White} style={styles.fill} />}
      {isClosed && <ClosedCover imageUrl={item.coverUrl} />}
      {isPlaying && (
        <TXViewSuper
          source={item.sourceUrl}
          poster={item.coverUrl}
          setIsLivePlay
          disableDoubleClick
          disableFullScreenBtn
          disableBackBtn
          style={styles.fill}
        />
      )}
      <PressView accessibilityLabel={item.title} style={styles.fill} onPress={enter} />
      {!isClosed && item.status !== LIVE_STATUS.resting && (
        <EnterButton status={item.status} isMoving={isPlay} bottom={height / 4} onPress={enter} />
      )}
      <CoverCaption item={item} isOpen={!isClosed} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { width: windowWidth, backgroundColor: '#000000' },
  fill: StyleSheet.absoluteFill,
});
