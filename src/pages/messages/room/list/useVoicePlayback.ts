import { useEffect, useRef, useState } from 'react';
import { getMessageOnlineUrl } from '#/features/chat';
import { reportError } from '#/platform/reportError';
import { useAppState } from '#/platform/lifecycle/appState';
import { AudioPlayer } from '#/platform/media/AudioPlayer';
import type { ImMessage } from '#/platform/chat/chatProtocol';
import { getSoundPathUri } from '../bubbles/MessageUtils';

/** The address of a voice message, from the message itself or else from the chat SDK. */
async function findSound(message: ImMessage) {
  const own = message.soundElem && getSoundPathUri(message.soundElem);
  if (own) return own;
  const { data } = await getMessageOnlineUrl(message);
  return data?.soundElem && getSoundPathUri(data.soundElem);
}

/** Plays one voice message at a time, and only while the chat is the screen in front. */
export function useVoicePlayback(isFocused: boolean) {
  const [currentMsgID, setCurrentMsgID] = useState('');
  const latest = useRef('');
  const isActive = useAppState() === 'active';

  const mark = (msgID: string) => {
    latest.current = msgID;
    setCurrentMsgID(msgID);
  };

  async function onClick(message: ImMessage) {
    const { msgID } = message;
    const isPlaying = latest.current === msgID;
    AudioPlayer.stop();
    mark(isPlaying ? '' : msgID);
    if (isPlaying) return;
    const onSoundPlayEnd = () => latest.current === msgID && mark('');
    const place = await findSound(message).catch(reportError);
    if (latest.current !== msgID) return;
    if (place) AudioPlayer.play(place, onSoundPlayEnd);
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
