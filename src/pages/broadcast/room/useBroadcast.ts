import { type RefObject, useRef, useState } from 'react';
import { Alert } from '#/components';
import { type DanmuHandle, LIVE_STATUS, useLiveChannel } from '#/features/liveRoom';
import { useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import { getLiveDetail, sendHeartbeat, startPusher, stopPusher } from '#/net/endpoints/live';
import { isRefusal, RequestError, tellFailure } from '#/net/RequestError';
import { LOOKUP, withRetry } from '#/net/withRetry';
import type { PushViewHandle } from '#/platform/media/PushView';
import { reportError } from '#/platform/reportError';
import { checkConfigured } from '#/utils/app/checkConfigured';
import { useInterval, useUpdateEffect } from '#/utils/hooks/hooks';

export interface BroadcastOptions {
  liveId: number | string;
  /** True if the live is already running on the service, which then needs no request to start it. */
  isContinue?: boolean;
  onPins?: (pinnedIds: number[]) => void;
  onReconnected?: () => void;
  /** Called on the start when camera or microphone are not permitted. */
  onNotPermitted: () => void;
}

const HEARTBEAT_INTERVAL = 30_000;

/** An empty answer to the start means that the live has not started. */
const isEmpty = (answer: unknown) => !answer || (typeof answer === 'object' && Object.keys(answer).length === 0);

/** Ends the live on the service, which would otherwise keep listing it. */
async function endAtService(id: number | string) {
  try {
    await withRetry(() => stopPusher({ params: { id }, showError: false }));
  } catch (failure) {
    const mayRunOn = failure instanceof RequestError && !isRefusal(failure);
    if (mayRunOn) {
      Alert.alert('提示', '網絡異常，觀眾可能仍會看到此直播。請檢查網絡後重試', [
        { text: '取消', style: 'cancel' },
        { text: '重試', onPress: () => endAtService(id) },
      ]);
    } else {
      tellFailure(failure);
      reportError(failure);
    }
  }
}

/** The state of a live from start to end. Either the anchor or the service can end it. */
export function useBroadcast(
  pusher: RefObject<PushViewHandle | null>,
  danmu: RefObject<DanmuHandle | null>,
  { liveId, isContinue, onPins, onReconnected, onNotPermitted }: BroadcastOptions,
) {
  const navigation = useStackNavigation();
  const [stage, setStage] = useState<'ready' | 'starting' | 'started'>('ready');
  const [endedBy, setEndedBy] = useState<'anchor' | 'service'>();
  /** Whether the live has ended. A ref, so that a `start` that waits for its answer sees it, too. */
  const isOver = useRef(false);
  /** Whether the service may show the live, also while the camera has not started. */
  const mayBeOnAir = useRef(!!isContinue);
  const isStarted = stage === 'started';
  const options = { params: { id: liveId }, showError: false };
  const leave = () => navigation.popToTop();

  // The service also reports ends that the anchor requested, so only the first reason is kept.
  const end = (by: typeof endedBy) => setEndedBy((first) => first ?? by);
  const channel = useLiveChannel(danmu, {
    liveId,
    isAnchor: true,
    onPins,
    onReconnected,
    onClosed: () => end('service'),
  });

  useInterval(() => {
    if (isStarted && !endedBy) sendHeartbeat(options).catch(reportError);
  }, HEARTBEAT_INTERVAL);

  /** Starts the live on the service. If the answer is lost, the live's record tells whether it has started. */
  async function begin() {
    try {
      mayBeOnAir.current = !isEmpty(await startPusher(options));
    } catch (failure) {
      if (isRefusal(failure)) throw failure;
      // Stays true if the live's record cannot be loaded either.
      mayBeOnAir.current = true;
      const { status } = await withRetry(() => getLiveDetail(options), LOOKUP);
      mayBeOnAir.current = status === LIVE_STATUS.living;
    }
    if (!mayBeOnAir.current) throw new Error('The service has not started the live');
  }

  async function start() {
    if (!checkConfigured('broadcasting')) return;
    if (!pusher.current) return onNotPermitted();
    setStage('starting');
    const hasBegun = isContinue || (await attempt(begin, '開播失敗，請稍後再試'));
    // The room was closed while the live was starting, so the live is ended at once.
    if (isOver.current) {
      if (mayBeOnAir.current) void endAtService(liveId);
      return;
    }
    if (!hasBegun) return setStage('ready');
    pusher.current?.startPusher();
    setStage('started');
  }

  function shutDown(tellService: () => void) {
    channel.closeRoom();
    tellService();
    pusher.current?.stopPusher();
  }
  useUpdateEffect(() => {
    isOver.current = true;
    if (endedBy === 'anchor') {
      // Otherwise nothing runs yet, or a `start` that still waits for its answer ends its live itself.
      if (isStarted || mayBeOnAir.current) shutDown(() => void endAtService(liveId));
      return leave();
    }
    // The service itself has closed the room, so the request needs no retries.
    if (isStarted) shutDown(() => void stopPusher(options).catch(reportError));
    Alert.alert('提示', '直播間已關閉', [{ text: '我知道了', onPress: leave }], { cancelable: false });
  }, [endedBy]);

  function askToEnd() {
    // The alert that leaves the room may have been replaced by another one, so the back button leaves too.
    if (endedBy) return leave();
    Alert.alert('提示', '是否結束本次直播？', [
      { text: '取消', style: 'cancel' },
      { text: '確認', onPress: () => end('anchor') },
    ]);
  }

  return { channel, isStarting: stage === 'starting', isStarted, start, askToEnd };
}
