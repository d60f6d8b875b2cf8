import { useEffect, useState } from 'react';
import type { ImMessage } from '#/platform/chat/chatProtocol';
import { useAppState } from '#/platform/lifecycle/appState';
import { AudioPlayer } from '#/platform/media/AudioPlayer';
import { getSoundPathUri } from '../bubbles/MessageUtils';

/** Plays one voice message at a time, and only while the chat is the screen in front. */
export function useVoicePlayback(isFocused: boolean) {
  const [currentMsgID, setCurrentMsgID] = useState('');
  const isActive = useAppState() === 'active';

  function onClick({ msgID, soundElem }: ImMessage) {
    const wasPlaying = msgID === currentMsgID;
    AudioPlayer.stop();
    const address = soundElem && getSoundPathUri(soundElem);
    if (wasPlaying || !address) return;
    // Set before `play`, which calls back at once while the microphone is on.
    setCurrentMsgID(msgID);
    AudioPlayer.play(address, () => setCurrentMsgID(''));
  }

  useEffect(() => {
    // The clean-up stops the sound when the user leaves the chat or the app.
    if (isFocused && isActive) return AudioPlayer.stop;
  }, [isFocused, isActive]);

  return { currentMsgID, onClick };
}
