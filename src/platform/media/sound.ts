import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { toHttps } from '../connections/toHttps';
import { reportError } from '../reportError';

/** Plays a sound; returns a function that stops it. `onEnd` is called when it has ended or cannot be played. */
export function playSound(address: string, onEnd: () => void) {
  // Keeps the audio session of iPhones active, as ending it would mute a video or recording in progress.
  const player = createAudioPlayer({ uri: toHttps(address) }, { keepAudioSessionActive: true });
  player.addListener('playbackStatusUpdate', ({ didJustFinish, error }) => {
    if (didJustFinish || error) onEnd();
  });

  let isWanted = true;
  async function start() {
    // The audio mode is set before every sound, since other packages change it, too.
    await setAudioModeAsync({ playsInSilentMode: true }).catch(reportError);
    if (isWanted) player.play();
  }
  start().catch((error) => {
    reportError(error);
    onEnd();
  });
  return () => {
    isWanted = false;
    // Pausing gives up Android's audio focus, removing empties the package's list, and releasing frees the decoder.
    player.pause();
    player.remove();
    player.release();
  };
}
