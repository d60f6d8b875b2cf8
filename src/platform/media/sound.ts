import { createAudioPlayer } from 'expo-audio';
import { toHttps } from '../connections/toHttps';

/** Plays a sound and gives the call that ends it. `onEnd` hears when it has ended by itself or cannot be played. */
export function playSound(address: string, onEnd: () => void) {
  const player = createAudioPlayer({ uri: toHttps(address) });
  player.addListener('playbackStatusUpdate', ({ didJustFinish, error }) => {
    if (didJustFinish || error) onEnd();
  });
  player.play();
  return () => player.remove();
}
