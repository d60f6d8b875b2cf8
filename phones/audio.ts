// `expo-audio` without sound, with what Android and iOS refuse. Jest takes it in place of the package.
import { Platform } from 'react-native';

interface Mode {
  playsInSilentMode: boolean;
  allowsRecording: boolean;
}

/** The phone: what can be heard, and what its user has allowed. */
export const phone = {
  mayUseMicrophone: true,
  isMicrophoneBusy: false,
  mode: {} as Partial<Mode>,
  /** Addresses of the sounds that can be heard now. */
  heard: [] as string[],
  /** The package's own lists never let a player go that was not taken out. */
  listed: new Set<AudioPlayer>(),
  isRecording: false,
};

function refuse(reason: string): never {
  throw new Error(reason);
}

interface Status {
  didJustFinish?: boolean;
  error?: string;
}

export class AudioPlayer {
  private listeners: ((status: Status) => void)[] = [];
  private isReleased = false;
  constructor(
    readonly source: { uri: string },
    readonly options: { keepAudioSessionActive?: boolean } = {},
  ) {
    phone.listed.add(this);
  }
  private use() {
    if (this.isReleased) refuse('Cannot use shared object that was already released');
  }
  addListener(_name: 'playbackStatusUpdate', listener: (status: Status) => void) {
    this.listeners.push(listener);
    return { remove() {} };
  }
  play() {
    this.use();
    phone.heard.push(this.source.uri);
  }
  pause() {
    this.use();
    phone.heard = phone.heard.filter((uri) => uri !== this.source.uri);
    if (!this.options.keepAudioSessionActive) phone.isRecording = false;
  }
  /** Takes the player out of the list, and leaves it playing. */
  remove() {
    this.use();
    phone.listed.delete(this);
  }
  release() {
    this.isReleased = true;
  }
  /** For tests: what the phone tells. */
  tell(status: Status) {
    if (!this.isReleased) this.listeners.forEach((listener) => listener(status));
  }
}

export const createAudioPlayer = (...args: ConstructorParameters<typeof AudioPlayer>) => new AudioPlayer(...args);

/** Nothing is kept of the last call: what is left out gets its default, which silences iPhones in silent mode. */
export async function setAudioModeAsync(mode: Partial<Mode>) {
  phone.mode = { playsInSilentMode: false, allowsRecording: false, ...mode };
  if (Platform.OS === 'ios' && !phone.mode.allowsRecording) phone.isRecording = false;
}

const permission = async () => ({ granted: phone.mayUseMicrophone, canAskAgain: true });
export const getRecordingPermissionsAsync = permission;
export const requestRecordingPermissionsAsync = permission;

export class AudioRecorder {
  private isPrepared = false;
  private count = 0;
  private check() {
    if (!phone.mayUseMicrophone) refuse('Permission to record audio has not been granted');
  }
  get uri() {
    return `file:///documents/recording-${this.count}.m4a`;
  }
  getStatus() {
    return { durationMillis: phone.isRecording ? 3500 : 0 };
  }
  async prepareToRecordAsync() {
    if (Platform.OS === 'android') {
      this.check();
      if (this.isPrepared) refuse('The recorder is already prepared');
    }
    this.isPrepared = true;
    this.count += 1;
  }
  record() {
    this.check();
    if (phone.isMicrophoneBusy) refuse('start failed');
    if (Platform.OS === 'ios' && !phone.mode.allowsRecording) refuse('Recording is disabled');
    phone.isRecording = true;
  }
  async stop() {
    this.check();
    phone.isRecording = false;
    this.isPrepared = false;
  }
}

const recorder = new AudioRecorder();
export const useAudioRecorder = () => recorder;

export const AudioQuality = { HIGH: 96 };
export const IOSOutputFormat = { MPEG4AAC: 'aac ' };
