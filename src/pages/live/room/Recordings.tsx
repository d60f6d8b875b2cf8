import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LIVE_STATUS } from '#/features/liveRoom';
import { TXViewSuper } from '#/features/player';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { BAR_SPACE } from './BottomBar';

/** Plays a live's recordings in a loop; reloading the room starts them again. */
export function Recordings({ room, isAboveBar }: { room: LivePlayerRoom; isAboveBar: boolean }) {
  const isFocused = useIsFocused();
  const { bottom } = useSafeAreaInsets();
  const [reached, setReached] = useState<{ room: LivePlayerRoom; address: string }>();
  const addresses = (room.status === LIVE_STATUS.replay && room.recordUrl) || [];
  const source = reached?.room === room ? reached.address : addresses[0];
  if (!source) return null;

  const next = addresses[(addresses.indexOf(source) + 1) % addresses.length];
  return (
    <TXViewSuper
      source={source}
      poster={room.imageUrl}
      pause={!isFocused}
      setRenderMode={0}
      disableFullScreenBtn
      disableBackBtn
      controlsBottom={bottom + (isAboveBar ? BAR_SPACE : 0)}
      style={StyleSheet.absoluteFill}
      onTXViewSuperPlayStateEnd={() => next && setReached({ room, address: next })}
    />
  );
}
