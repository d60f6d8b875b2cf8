import { useState } from 'react';
import { View } from 'react-native';
import { useFollow } from '#/features/marks';
import { AnchorPill, RoomFrame } from '#/features/liveRoom';
import { AnimateStar } from './AnimateStar';
import { BottomBar, ShareButton } from './BottomBar';
import type { RoomProps } from './roomProps';
import { Recordings } from './Recordings';
import { FollowPill, RoomHeader } from './RoomHeader';

/** The replay of an ended live. Anchors see their own replay without the bottom bar. */
export function ReplayRoom({ record, isGiftLive, AnchorCard, firstInBar, children }: RoomProps) {
  const room = record.value;
  const [isCardOpen, setCardOpen] = useState(false);
  const { isFollowed, isSelf, toggleFollow } = useFollow(room?.userId, {});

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
            {!isSelf && !isFollowed && <FollowPill text="關註" onPress={toggleFollow} />}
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
          handleFollow={toggleFollow}
        />
      )}
      {children}
    </RoomFrame>
  );
}
