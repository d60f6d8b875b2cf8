import {
  AudioQuality,
  createAudioPlayer,
  IOSOutputFormat,
  type RecordingOptions,
  setAudioModeAsync,
  setIsAudioActiveAsync,
  useAudioRecorder,
} from 'expo-audio';
import { useRef } from 'react';
import { Platform } from 'react-native';
import { deleteFile } from '../files/files';
import { reportError } from '../reportError';
import { AudioPlayer } from './AudioPlayer';

const OPTIONS: RecordingOptions = {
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
  // Chrome and Firefox record WebM by default, which iPhones cannot play.
  web: { mimeType: 'audio/mp4' },
};

/** Android pauses other apps' music only for a player, so an empty one is started. */
function pauseOtherApps() {
  const player = createAudioPlayer();
  player.play();
  // Removing empties the package's list, releasing frees the decoder.
  player.remove();
  player.release();
}

/** Switches the phone's audio from playback to recording, which pauses other apps' music. */
async function beginSession() {
  AudioPlayer.setMicrophoneOn(true);
  await setAudioModeAsync({ allowsRecording: true, playsInSilentMode: true, interruptionMode: 'doNotMix' });
  if (Platform.OS === 'android') pauseOtherApps();
}

async function endSession() {
  AudioPlayer.setMicrophoneOn(false);
  // Other apps resume their music when this app's audio has ended.
  await setIsAudioActiveAsync(false).catch(reportError);
  await setAudioModeAsync({ allowsRecording: false, playsInSilentMode: true });
  await setIsAudioActiveAsync(true);
}

/** Records with the microphone, each time into a new file. */
export function useRecorder() {
  const recorder = useAudioRecorder(OPTIONS);
  /** Address of the file that is being recorded, if any. */
  const unfinished = useRef('');

  /** Stops recording; resolves with the file's address and its length in seconds. */
  async function stop() {
    try {
      // Android forgets the length when the recorder stops.
      const { durationMillis } = recorder.getStatus();
      await recorder.stop();
      return { address: recorder.uri ?? '', duration: durationMillis / 1000 };
    } catch (error) {
      // If the screen closes while recording, its recorder no longer responds, but the file is still there.
      if (unfinished.current) await deleteFile(unfinished.current);
      throw error;
    } finally {
      unfinished.current = '';
      await endSession();
    }
  }

  async function start() {
    try {
      await beginSession();
      // Options are passed each time, since without them iPhones would overwrite the last recording.
      await recorder.prepareToRecordAsync(OPTIONS);
      // In browsers this is still the last recording's address.
      if (Platform.OS !== 'web') unfinished.current = recorder.uri ?? '';
      recorder.record();
    } catch (error) {
      // `stop` also ends a failed start: a recorder that stays prepared makes the next one fail on Android, and on
      // iPhones starts by itself when the app returns.
      await stop().catch(reportError);
      throw error;
    }
  }
  return { start, stop };
}
