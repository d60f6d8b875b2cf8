import { type RefObject, useRef, useState } from 'react';
import { Alert } from '#/components';
import { type DanmuHandle, useLiveChannel } from '#/features/liveRoom';
import { attempt } from '#/net/attempt';
import { sendHeartbeat, startPusher, stopPusher } from '#/net/endpoints/live';
import { ignoreError } from '#/platform/ignoreError';
import type { PushViewHandle } from '#/platform/media/PushView';
import { useInterval, useUpdateEffect } from '#/utils/hooks/hooks';
import { useStackNavigation } from '#/utils/navigation';
import { tellOfMissingCamera } from './TXViewPush';

export interface BroadcastOptions {
  liveId: number | string;
  isContinue?: boolean;
  onPins?: (pinnedIds: number[]) => void;
  onReconnected?: () => void;
}

const HEARTBEAT = 30_000;

const isEmpty = (answer: unknown) => !answer || (typeof answer === 'object' && Object.keys(answer).length === 0);

/** A live from its start to its end, which the anchor or the service brings about. */
export function useBroadcast(
  pusher: RefObject<PushViewHandle | null>,
  danmu: RefObject<DanmuHandle | null>,
  { liveId, isContinue, onPins, onReconnected }: BroadcastOptions,
) {
  const navigation = useStackNavigation();
  const [stage, setStage] = useState<'ready' | 'starting' | 'started'>('ready');
  const [endedBy, setEndedBy] = useState<'anchor' | 'service'>();
  const isOver = useRef(false);
  const isStarted = stage === 'started';
  const request = { params: { id: liveId } };
  const leave = () => navigation.popToTop();

  // The service tells the anchor, too, of a room that they have closed themselves.
  const end = (by: typeof endedBy) => setEndedBy((first) => first ?? by);
  const channel = useLiveChannel(danmu, {
    liveId,
    isAnchor: true,
    onPins,
    onReconnected,
    onClosed: () => end('service'),
  });

  useInterval(() => {
    if (isStarted && !endedBy) sendHeartbeat(request).catch(ignoreError);
  }, HEARTBEAT);

  async function start() {
    if (!pusher.current) return tellOfMissingCamera();
    setStage('starting');
    const isLive = isContinue || !isEmpty((await attempt(() => startPusher(request), '開播失敗，請稍後再試'))?.answer);
    if (!isLive) return setStage('ready');
    // The anchor has left meanwhile; viewers would be shown a live without a picture.
    if (isOver.current) return void stopPusher(request).catch(ignoreError);
    pusher.current?.startPusher();
    setStage('started');
  }

  function stop() {
    channel.closeRoom();
    stopPusher(request).catch(ignoreError);
    pusher.current?.stopPusher();
  }

  useUpdateEffect(() => {
    isOver.current = true;
    if (isStarted) stop();
    if (endedBy === 'anchor') leave();
    else Alert.alert('提示', '直播間已關閉', [{ text: '我知道了', onPress: leave }], { cancelable: false });
  }, [endedBy]);

  function askToEnd() {
    // Another alert may have taken the place of the one that leads out.
    if (endedBy) return leave();
    Alert.alert('提示', '是否結束本次直播？', [
      { text: '取消', style: 'cancel' },
      { text: '確認', onPress: () => end('anchor') },
    ]);
  }

  return { channel, isStarting: stage === 'starting', isStarted, start, askToEnd };
}
