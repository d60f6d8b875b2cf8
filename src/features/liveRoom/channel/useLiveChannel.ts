import { type RefObject, useRef } from 'react';
import { Toast } from '#/components';
import type { ChatAnswer, LiveChatRecord, RoomCounts } from '#/net/contract/liveChannel';
import { useShopUser } from '#/store/selectors';
import { textOf } from '#/utils/text/json';
import type { DanmuHandle } from '../danmu/Danmu';
import { useLostText } from '../useLostText';
import { useThrottledState } from '../useThrottledState';
import { readCounts, readGift, readHistory, readLine, readPins, ROOM_CLOSED, toVerifyMessage } from './notices';
import { type RoomSocketOptions, useRoomSocket } from './useRoomSocket';

interface Options extends RoomSocketOptions {
  onPins?: (pinnedIds: number[]) => void;
  /** Called after a reconnection, since changes of the pinned products are not sent again. */
  onReconnected?: () => void;
  onClosed: () => void;
}

const ACCEPTED = 1;
/** States of refused chat messages for which viewers see the reason; the anchor sees it for all of them. */
const TOLD_REFUSALS = [-1, -2];

/** Connects a viewer or the anchor to a live room. Chat messages, entries and gifts go directly to `danmu`. */
export function useLiveChannel(
  danmu: RefObject<DanmuHandle | null>,
  { onPins, onReconnected, onClosed, ...options }: Options,
) {
  const [counts, updateCounts] = useThrottledState<Partial<RoomCounts>>({});
  const wasConnected = useRef(false);
  const isHistoryShown = useRef(false);
  const shownGifts = useRef(0);
  const ownId = useShopUser()?.id;
  const { lostText, setLostText, awaitConfirmation, markConfirmed } = useLostText();

  function confirmOwn({ userId, message }: LiveChatRecord) {
    if (userId === ownId) markConfirmed(message);
  }

  function takeCounts(payload: Partial<RoomCounts>) {
    const { likeNum, popularValue } = readCounts(payload);
    updateCounts((last) => ({ likeNum: likeNum ?? last.likeNum, popularValue: popularValue ?? last.popularValue }));
  }

  const { isConnected, socket, speaker } = useRoomSocket(options, {
    conn(payload, connection) {
      takeCounts(payload);
      if (wasConnected.current) onReconnected?.();
      wasConnected.current = true;
      if (options.isAnchor) return;
      // Not by `socket`, which is set only with the next render.
      connection.emit('sendEnterNotice', speaker);
      connection.emit('getHisMessage');
    },
    history({ msgArr }) {
      const lines = readHistory(msgArr);
      lines.forEach(confirmOwn);
      // After a reconnection the new history replaces the messages on show, unless it is empty.
      if (isHistoryShown.current && !lines.length) return;
      isHistoryShown.current = true;
      danmu.current?.clear();
      danmu.current?.pushDanmuHistory(lines);
      danmu.current?.pushDanmuSysMsg();
    },
    massSend(said) {
      const line = readLine(said);
      if (line) {
        danmu.current?.pushDanmu(line);
        confirmOwn(line);
      }
      takeCounts(said);
    },
    enterNoticeMessage(guest) {
      danmu.current?.pushEnter({ name: textOf(guest.name) });
      takeCounts(guest);
    },
    giveGiftNoticeMessage({ content }) {
      const gift = readGift(content);
      if (!gift) return;
      danmu.current?.pushDanmu(gift);
      danmu.current?.pushGift(gift);
      shownGifts.current += 1;
    },
    productChangeNoticeMessage({ content }) {
      const pinnedIds = readPins(content);
      if (pinnedIds) onPins?.(pinnedIds);
    },
    failureMessage({ state }) {
      if (state === ROOM_CLOSED) onClosed();
    },
  });

  function tellRefusal({ state = ACCEPTED, reason }: Partial<ChatAnswer>) {
    if (!reason || state === ACCEPTED) return;
    if (options.isAnchor) Toast.showWarn(reason);
    else if (TOLD_REFUSALS.includes(state)) Toast.showError(reason);
  }

  return {
    isConnected,
    ...counts,
    lostText,
    setLostText,
    /** Sends a chat message, which appears only when the service sends it back. */
    sendChat(message: string) {
      awaitConfirmation(message);
      danmu.current?.returnToEnd();
      const line = { message, verifyMessage: toVerifyMessage(message), ...speaker };
      socket?.emit('sendChatMessage', line, (answer?: Partial<ChatAnswer> | null) => {
        markConfirmed(message);
        tellRefusal(answer ?? {});
      });
    },
    /** Returns how many gift messages, of all viewers, the room has shown. */
    countGifts: () => shownGifts.current,
    sendLikes: (num: number) => socket?.emit('giveLikeNum', { num }),
    /** Closes the room for everybody. The service expects a record and a callback, although both stay empty. */
    closeRoom: () => socket?.emit('closeLiveRoom', {}, () => {}),
  };
}

export type LiveChannel = ReturnType<typeof useLiveChannel>;
