import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Image } from '#/components';
import { AnchorPill, LIVE_STATUS, RoomFrame } from '#/features/liveRoom';
import { useFollow } from '#/features/marks';
import { NoSourceCover, TXViewSuper } from '#/features/player';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { AnimateStar } from './AnimateStar';
import { BAR_SPACE, BottomBar, ShareButton } from './BottomBar';
import { FollowPill, RoomHeader } from './RoomHeader';
import type { RoomProps } from './roomProps';

/** Plays a live's recordings in turn, and the first one again after the last. */
function Recordings({ room, isAboveBar }: { room: LivePlayerRoom; isAboveBar: boolean }) {
  const isFocused = useIsFocused();
  const { bottom } = useSafeAreaInsets();
  /** The recording that began after another one had ended. */
  const [reached, setReached] = useState('');
  const addresses = room.status === LIVE_STATUS.replay ? room.recordUrl || [] : [];
  const source = addresses.includes(reached) ? reached : addresses[0];
  if (!source) {
    return (
      <>
        <Image src={room.imageUrl} backgroundColor="#000" style={StyleSheet.absoluteFill} />
        <NoSourceCover />
      </>
    );
  }

  const next = addresses[(addresses.indexOf(source) + 1) % addresses.length];
  return (
    <TXViewSuper
      source={source}
      poster={room.imageUrl}
      pause={!isFocused}
      // Fills the screen.
      setRenderMode={0}
      disableFullScreenBtn
      disableBackBtn
      controlsBottom={bottom + (isAboveBar ? BAR_SPACE : 0)}
      style={StyleSheet.absoluteFill}
      // An empty address ends the playback, and so does a single recording, whose address stays the same.
      onTXViewSuperPlayStateEnd={() => next && setReached(next)}
    />
  );
}

/** The replay of an ended live. Anchors see their own replay without the bottom bar. */
export function ReplayRoom({ record, isGiftLive, AnchorCard, firstInBar, children }: RoomProps) {
  const room = record.value;
  const [isCardOpen, setCardOpen] = useState(false);
  const { isFollowed, isSelf, mayFollow, toggleFollow } = useFollow(room?.userId);

  return (
    <RoomFrame record={record} picture={room && <Recordings room={room} isAboveBar={!isSelf} />}>
      <RoomHeader>
        {room && (
          <AnchorPill
            name={room.userName}
            avatar={room.avatarUrl}
            count={room.popularValue ?? 0}
            onPress={() => setCardOpen(true)}
          >
            {mayFollow && !isFollowed && <FollowPill text="關註" onPress={toggleFollow} />}
          </AnchorPill>
        )}
      </RoomHeader>
      {room && !isSelf && (
        <BottomBar>
          {firstInBar}
          <View style={{ flex: 1 }} />
          <ShareButton room={room} />
          <AnimateStar disable starNum={room.like} isGiftLive={isGiftLive} />
        </BottomBar>
      )}
      {room && (
        <AnchorCard
          isVisible={isCardOpen}
          onClose={() => setCardOpen(false)}
          userId={room.userId}
          name={room.userName}
          avatar={room.avatarUrl}
          fansCount={room.fanCount}
          popularValue={room.popularValue}
          isFollow={isFollowed}
          handleFollow={mayFollow ? toggleFollow : undefined}
        />
      )}
      {children}
    </RoomFrame>
  );
}
