import { playSound } from './sound';

let playing: { stop: () => void; onStop: () => void } | undefined;
let isMicrophoneOn = false;

/** Plays short sounds, one at a time. */
export const AudioPlayer = {
  /** Plays a sound in place of the current one. `onStop` is called once, when it has ended, failed or been stopped. */
  play(address: string, onStop = () => {}) {
    AudioPlayer.stop();
    if (isMicrophoneOn) return onStop();
    const sound = { stop: () => {}, onStop };
    playing = sound;
    sound.stop = playSound(address, () => {
      // A sound may still report its end after it has been stopped.
      if (playing === sound) AudioPlayer.stop();
    });
  },
  stop() {
    const stopped = playing;
    playing = undefined;
    stopped?.stop();
    stopped?.onStop();
  },
  /** While the microphone is on, no sound plays, as it would be recorded. */
  setMicrophoneOn(isOn: boolean) {
    isMicrophoneOn = isOn;
    if (isOn) AudioPlayer.stop();
  },
};
