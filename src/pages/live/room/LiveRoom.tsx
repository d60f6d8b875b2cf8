import { type ReactNode, useRef, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Toast } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import {
  AnchorPill,
  ChatInput,
  ClosedCover,
  DanmuArea,
  type DanmuHandle,
  RoomFrame,
  useLiveChannel,
} from '#/features/liveRoom';
import { useFollow } from '#/features/marks';
import { handleCountFormat } from '#/features/sysConfig';
import { useRequest } from '#/loading';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { postGetHeadlineUserInfo } from '#/net/endpoints/account';
import { expectSuccess } from '#/net/returnCodes';
import { GiftModal } from '../gifts/GiftModal';
import { AnimateStar } from './AnimateStar';
import { BottomBar, CHAT_PROMPT, ChatPill, GiftButton, ShareButton } from './BottomBar';
import { LivePicture, useStreamAddress } from './LivePicture';
import { FollowPill, RoomHeader } from './RoomHeader';
import type { RoomProps } from './roomProps';

/** The profile of a live's anchor, and whether the viewer follows them. */
function useAnchor(room: LivePlayerRoom | undefined) {
  const userId = room?.userId ?? 0;
  const { value: profile } = useRequest(
    async () => expectSuccess(await postGetHeadlineUserInfo({ body: { HeadlineUserID: userId } })).UserInfo,
    { key: userId, enabled: !!userId },
  );
  const follow = useFollow(userId, {
    attentionStatus: room?.attentionStatus,
    Kind: 1,
    onDone: (isFollowed) => Toast.showInfo(isFollowed ? '已添加關註' : '已取消關註'),
  });
  return { profile, ...follow };
}

interface LiveRoomProps extends RoomProps {
  id: number | string;
  underHeader?: ReactNode;
  onPins?: (pinnedIds: number[]) => void;
  onReconnected?: () => void;
}

/** The viewer's screen of a running live. */
export function LiveRoom(props: LiveRoomProps) {
  const { id, record, isGiftLive, AnchorCard, underHeader, firstInBar, onPins, onReconnected, children } = props;
  const room = record.value;
  const source = useStreamAddress(room);
  const anchor = useAnchor(room);
  const [isClosed, setClosed] = useState(false);
  const [panel, setPanel] = useState<'chat' | 'anchor' | 'gifts'>();
  // Closes only the given panel, because another one may have opened before the keyboard hid or a payment ended.
  const close = (own: typeof panel) => () => setPanel((open) => (open === own ? undefined : open));
  const isTyping = panel === 'chat';
  const hasBegun = source !== undefined;
  const isOnAir = hasBegun && !isClosed;
  const takesGifts = buildConfig.isContains && isOnAir;

  const danmu = useRef<DanmuHandle>(null);
  const channel = useLiveChannel(danmu, {
    liveId: id,
    autoConnect: hasBegun,
    onPins,
    onReconnected,
    onClosed: () => setClosed(true),
  });
  const { isConnected, likeNum, sendLikes } = channel;
  const popularValue = channel.popularValue ?? room?.popularValue;

  return (
    <RoomFrame
      record={record}
      picture={
        room && (isOnAir ? <LivePicture room={room} source={source} /> : <ClosedCover imageUrl={room.imageUrl} />)
      }
    >
      {isTyping && (
        <Pressable accessible={false} tabIndex={-1} style={StyleSheet.absoluteFill} onPress={close('chat')} />
      )}
      {/* A shopping live's header, with the pinned products below it, makes way for the keyboard. */}
      {(isGiftLive || !isTyping) && (
        <RoomHeader below={room && underHeader}>
          {room && (
            <AnchorPill
              name={room.userName}
              avatar={room.avatarUrl}
              count={popularValue && handleCountFormat({ count: popularValue })}
              onPress={() => setPanel('anchor')}
            >
              {anchor.mayFollow && (
                <FollowPill
                  text={anchor.isFollowed ? '已關註' : '未關註'}
                  isGrey={anchor.isFollowed}
                  onPress={anchor.toggleFollow}
                />
              )}
            </AnchorPill>
          )}
        </RoomHeader>
      )}
      <DanmuArea ref={danmu} userName={room?.userName} userId={room?.userId} />
      {room && (
        <BottomBar isHidden={isTyping}>
          {firstInBar}
          <ChatPill isConnected={hasBegun && isConnected} onPress={() => setPanel('chat')} />
          {/* The two kinds of lives differ in the order of these buttons. */}
          {isGiftLive && <ShareButton room={room} />}
          {takesGifts && <GiftButton onPress={() => setPanel('gifts')} />}
          {!isGiftLive && <ShareButton room={room} />}
          <AnimateStar starNum={likeNum} isGiftLive={isGiftLive} onStarPlusThrottle={sendLikes} />
        </BottomBar>
      )}
      {isTyping && <ChatInput channel={channel} placeholder={CHAT_PROMPT} onClose={close('chat')} />}
      {room && (
        <>
          <AnchorCard
            isVisible={panel === 'anchor'}
            onClose={close('anchor')}
            userId={room.userId}
            name={room.userName}
            avatar={anchor.profile?.Portrait || room.avatarUrl}
            fansCount={anchor.profile?.Fans ?? room.fanCount}
            popularValue={popularValue}
            isFollow={anchor.isFollowed}
            handleFollow={anchor.mayFollow ? anchor.toggleFollow : undefined}
          />
          <GiftModal
            playerDetail={room}
            countShown={channel.countGifts}
            isVisible={panel === 'gifts' && takesGifts}
            onClose={close('gifts')}
          />
        </>
      )}
      {children}
    </RoomFrame>
  );
}
