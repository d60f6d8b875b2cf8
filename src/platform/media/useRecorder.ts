import { AudioQuality, IOSOutputFormat, type RecordingOptions, setAudioModeAsync, useAudioRecorder } from 'expo-audio';
import { ignoreError } from '../ignoreError';
import { AudioPlayer } from './AudioPlayer';

const options: RecordingOptions = {
  directory: 'document',
  extension: '.m4a',
  sampleRate: 44_100,
  numberOfChannels: 2,
  bitRate: 128_000,
  android: { outputFormat: 'mpeg4', audioEncoder: 'aac' },
  ios: {
    outputFormat: IOSOutputFormat.MPEG4AAC,
    audioQuality: AudioQuality.HIGH,
    linearPCMBitDepth: 16,
    linearPCMIsBigEndian: false,
    linearPCMIsFloat: false,
  },
  // iPhones cannot play the WebM that Chrome and Firefox record by default.
  web: { mimeType: 'audio/mp4' },
};

async function setMicrophoneOn(isOn: boolean) {
  AudioPlayer.setMicrophoneOn(isOn);
  await setAudioModeAsync({ allowsRecording: isOn, playsInSilentMode: true });
}

/** The microphone. Each recording is a file of its own. */
export function useRecorder() {
  const recorder = useAudioRecorder(options);

  /** Gives the address of the recording and its length in seconds. */
  async function stop() {
    try {
      const { durationMillis } = recorder.getStatus();
      await recorder.stop();
      return { address: recorder.uri ?? '', duration: durationMillis / 1000 };
    } finally {
      await setMicrophoneOn(false);
    }
  }

  async function start() {
    try {
      await setMicrophoneOn(true);
      // Without its options an iPhone would write over the last recording.
      await recorder.prepareToRecordAsync(options);
      recorder.record();
    } catch (error) {
      // Left prepared, Android refuses the next start, and an iPhone starts by itself at the next return to the app.
      await stop().catch(ignoreError);
      throw error;
    }
  }
  return { start, stop };
}
