import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { toHttps } from '../connections/toHttps';
import { ignoreError } from '../ignoreError';

/** Plays a sound and gives the call that ends it. `onEnd` hears when it has ended by itself or cannot be played. */
export function playSound(address: string, onEnd: () => void) {
  // An iPhone's audio session would end with the sound, and silence the video or the recording that runs by then.
  const player = createAudioPlayer({ uri: toHttps(address) }, { keepAudioSessionActive: true });
  player.addListener('playbackStatusUpdate', ({ didJustFinish, error }) => {
    if (didJustFinish || error) onEnd();
  });

  let isWanted = true;
  async function start() {
    // Other packages set the mode too, so each sound sets it anew.
    await setAudioModeAsync({ playsInSilentMode: true }).catch(ignoreError);
    if (isWanted) player.play();
  }
  start().catch((error) => {
    ignoreError(error);
    if (isWanted) onEnd();
  });
  return () => {
    isWanted = false;
    // The first gives back Android's audio focus, the second empties the package's list, the third frees the decoder.
    player.pause();
    player.remove();
    player.release();
  };
}
