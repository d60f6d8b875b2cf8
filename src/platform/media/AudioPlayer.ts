import { playSound } from './sound';

let playing: { end: () => void; onStop: () => void } | undefined;
let isMicrophoneOn = false;

/** The app's one player of short sounds. */
export const AudioPlayer = {
  /** Takes the place of the sound that plays. `onStop` hears once when this one has ended, failed or been stopped. */
  play(address: string, onStop = () => {}) {
    AudioPlayer.stop();
    if (isMicrophoneOn) return onStop();
    const sound = { end: () => {}, onStop };
    playing = sound;
    sound.end = playSound(address, () => {
      if (playing === sound) AudioPlayer.stop();
    });
  },
  stop() {
    const stopped = playing;
    playing = undefined;
    stopped?.end();
    stopped?.onStop();
  },
  /** A recording would hold every sound that the app makes, so none plays while the microphone is on. */
  setMicrophoneOn(isOn: boolean) {
    isMicrophoneOn = isOn;
    if (isOn) AudioPlayer.stop();
  },
};
