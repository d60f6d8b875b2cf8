import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ClosedCover, LIVE_STATUS, useWatchLiveTask } from '#/features/liveRoom';
import { TXViewSuper } from '#/features/player';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { useIsAboutToRestart } from '#/store/selectors';

/** `undefined` until the room is known to be live. The stream goes on when a later record says otherwise. */
export function useStreamAddress(room: LivePlayerRoom | undefined) {
  const [source, setSource] = useState<string>();
  const newest = room?.status === LIVE_STATUS.living ? (room.pullUrl ?? '') : source;
  if (newest !== source) setSource(newest);
  return newest;
}

const OVER: number[] = [LIVE_STATUS.ended, LIVE_STATUS.replay];

/** The live was over when its viewer came, or has been closed since. */
export const isOver = (room: LivePlayerRoom | undefined, source: string | undefined, isClosed: boolean) =>
  isClosed || (!source && !!room && OVER.includes(room.status));

interface LivePictureProps {
  room: LivePlayerRoom;
  source: string | undefined;
  isClosed: boolean;
}

export function LivePicture({ room, source, isClosed }: LivePictureProps) {
  const isFocused = useIsFocused();
  const isAboutToRestart = useIsAboutToRestart();
  const [hasStarted, setStarted] = useState(false);
  useWatchLiveTask(hasStarted && !isClosed);

  if (isOver(room, source, isClosed)) return <ClosedCover imageUrl={room.imageUrl} />;
  if (!source || isAboutToRestart) return null;
  return (
    <TXViewSuper
      source={source}
      poster={room.imageUrl}
      pause={!isFocused}
      setRenderMode={0}
      setIsLivePlay
      disableDoubleClick
      disableFullScreenBtn
      disableBackBtn
      style={StyleSheet.absoluteFill}
      onTXViewSuperPlayStart={() => setStarted(true)}
    />
  );
}
