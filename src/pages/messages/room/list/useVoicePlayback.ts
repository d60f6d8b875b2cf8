import { useEffect, useRef, useState } from 'react';
import type { ImMessage } from '#/platform/chat/chatProtocol';
import { useAppState } from '#/platform/lifecycle/appState';
import { AudioPlayer } from '#/platform/media/AudioPlayer';
import { getSoundPathUri } from '../bubbles/MessageUtils';

/** Plays one voice message at a time, and only while the chat is the screen in front. */
export function useVoicePlayback(isFocused: boolean) {
  const [currentMsgID, setCurrentMsgID] = useState('');
  const latest = useRef('');
  const isActive = useAppState() === 'active';

  const mark = (msgID: string) => {
    latest.current = msgID;
    setCurrentMsgID(msgID);
  };

  function onClick({ msgID, soundElem }: ImMessage) {
    const isPlaying = latest.current === msgID;
    AudioPlayer.stop();
    mark(isPlaying ? '' : msgID);
    if (isPlaying) return;
    const onSoundPlayEnd = () => latest.current === msgID && mark('');
    const address = soundElem && getSoundPathUri(soundElem);
    if (address) AudioPlayer.play(address, onSoundPlayEnd);
    else onSoundPlayEnd();
  }

  useEffect(() => {
    if (!isFocused || !isActive) return;
    return () => {
      mark('');
      AudioPlayer.stop();
    };
  }, [isFocused, isActive]);

  return { currentMsgID, onClick };
}
