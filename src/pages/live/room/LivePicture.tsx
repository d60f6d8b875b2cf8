import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { LIVE_STATUS, useWatchLiveTask } from '#/features/liveRoom';
import { TXViewSuper } from '#/features/player';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';

/** The stream's address; undefined until the live has begun, and kept after its record has ended. */
export function useStreamAddress(room: LivePlayerRoom | undefined) {
  const [source, setSource] = useState<string>();
  const newest = room?.status === LIVE_STATUS.living ? (room.pullUrl ?? '') : source;
  if (newest !== source) setSource(newest);
  return newest;
}

interface LivePictureProps {
  room: LivePlayerRoom;
  source: string;
}

export function LivePicture({ room, source }: LivePictureProps) {
  const isFocused = useIsFocused();
  const [hasStarted, setStarted] = useState(false);
  useWatchLiveTask(hasStarted);

  if (!source) return null;
  return (
    <TXViewSuper
      source={source}
      poster={room.imageUrl}
      pause={!isFocused}
      // Fills the screen.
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
