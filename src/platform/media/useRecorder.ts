import { AudioQuality, IOSOutputFormat, type RecordingOptions, setAudioModeAsync, useAudioRecorder } from 'expo-audio';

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
  web: {},
};

/** The microphone. Each recording is a file of its own. */
export function useRecorder() {
  const recorder = useAudioRecorder(options);
  return {
    async start() {
      await setAudioModeAsync({ allowsRecording: true, playsInSilentMode: true });
      // Without its options an iPhone would write over the last recording.
      await recorder.prepareToRecordAsync(options);
      recorder.record();
    },
    /** Gives the address of the recording and its length in seconds. */
    async stop() {
      const { durationMillis } = recorder.getStatus();
      await recorder.stop();
      // While it may record, an iPhone plays through its earpiece.
      await setAudioModeAsync({ allowsRecording: false, playsInSilentMode: true });
      return { address: recorder.uri ?? '', duration: durationMillis / 1000 };
    },
  };
}
