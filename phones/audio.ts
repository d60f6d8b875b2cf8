// A silent fake of `expo-audio` that fails where Android and iOS do. Jest replaces the package with this file.
import { useEffect, useState } from 'react';
import { Platform } from 'react-native';

interface Mode {
  playsInSilentMode: boolean;
  allowsRecording: boolean;
  interruptionMode?: 'doNotMix';
}

/** State of the fake phone, which tests read and set. */
export const phone = {
  mayUseMicrophone: true,
  isMicrophoneBusy: false,
  mode: {} as Partial<Mode>,
  /** Addresses of the sounds that are playing. */
  heard: [] as string[],
  /** Players that were not removed; the real package keeps them alive, too. */
  listed: new Set<AudioPlayer>(),
  isRecording: false,
  /** Whether the app may play sounds. */
  isActive: true,
  /** Whether another app is playing music. */
  hasMusic: true,
};

function refuse(reason: string): never {
  throw new Error(reason);
}

/** iPhones end the audio session a moment after the last sound, and with it a recording that has begun meanwhile. */
function endSession() {
  if (Platform.OS === 'ios' && !phone.heard.length) phone.isRecording = false;
}

interface Status {
  didJustFinish?: boolean;
  error?: string;
}

class SharedObject {
  protected isReleased = false;
  protected expectUsable() {
    if (this.isReleased) refuse('Cannot use shared object that was already released');
  }
  release() {
    this.isReleased = true;
  }
}

export class AudioPlayer extends SharedObject {
  private listeners: ((status: Status) => void)[] = [];
  constructor(
    readonly source: { uri: string } = { uri: '' },
    readonly options: { keepAudioSessionActive?: boolean } = {},
  ) {
    super();
    phone.listed.add(this);
  }
  addListener(_name: 'playbackStatusUpdate', listener: (status: Status) => void) {
    this.listeners.push(listener);
    return { remove() {} };
  }
  play() {
    this.expectUsable();
    if (!phone.isActive) return;
    if (phone.mode.interruptionMode === 'doNotMix') phone.hasMusic = false;
    if (this.source.uri) phone.heard.push(this.source.uri);
  }
  pause() {
    this.expectUsable();
    phone.heard = phone.heard.filter((uri) => uri !== this.source.uri);
    if (!this.options.keepAudioSessionActive) setTimeout(endSession, 100);
  }
  /** Removes the player from the package's list; its sound goes on. */
  remove() {
    this.expectUsable();
    phone.listed.delete(this);
  }
  /** Lets a test send a status event of the phone. */
  tell(status: Status) {
    if (!this.isReleased) this.listeners.forEach((listener) => listener(status));
  }
}

export const createAudioPlayer = (...args: ConstructorParameters<typeof AudioPlayer>) => new AudioPlayer(...args);

/** Each call starts from the defaults: options that are omitted are reset, which mutes iPhones in silent mode. */
export async function setAudioModeAsync(mode: Partial<Mode>) {
  phone.mode = { playsInSilentMode: false, allowsRecording: false, ...mode };
  if (Platform.OS === 'ios' && !phone.mode.allowsRecording) phone.isRecording = false;
}

/** Deactivates the audio session. Only then do other apps resume their music. */
export async function setIsAudioActiveAsync(isActive: boolean) {
  if (!isActive) Object.assign(phone, { hasMusic: true, heard: [], isRecording: false });
  phone.isActive = isActive;
}

const permission = async () => ({ granted: phone.mayUseMicrophone, canAskAgain: true });
export const getRecordingPermissionsAsync = permission;
export const requestRecordingPermissionsAsync = permission;

export class AudioRecorder extends SharedObject {
  private isPrepared = false;
  private count = 0;
  private expectPermission() {
    this.expectUsable();
    if (!phone.mayUseMicrophone) refuse('Permission to record audio has not been granted');
  }
  get uri() {
    this.expectUsable();
    return `file:///documents/recording-${this.count}.m4a`;
  }
  override release() {
    super.release();
    phone.isRecording = false;
  }
  getStatus() {
    this.expectUsable();
    return { durationMillis: phone.isRecording ? 3500 : 0 };
  }
  async prepareToRecordAsync() {
    if (Platform.OS === 'android') {
      this.expectPermission();
      if (this.isPrepared) refuse('The recorder is already prepared');
    }
    this.isPrepared = true;
    this.count += 1;
  }
  record() {
    this.expectPermission();
    if (phone.isMicrophoneBusy) refuse('start failed');
    if (Platform.OS === 'ios' && !phone.mode.allowsRecording) refuse('Recording is disabled');
    // On Android, other apps keep playing during a recording.
    if (Platform.OS === 'ios' && phone.mode.interruptionMode === 'doNotMix') phone.hasMusic = false;
    phone.isRecording = true;
  }
  async stop() {
    this.expectPermission();
    phone.isRecording = false;
    this.isPrepared = false;
  }
}

/** The recorder is released when its component unmounts, before effects that the component declares later. */
export function useAudioRecorder() {
  const [recorder] = useState(() => new AudioRecorder());
  useEffect(() => () => recorder.release(), [recorder]);
  return recorder;
}

export const AudioQuality = { HIGH: 96 };
export const IOSOutputFormat = { MPEG4AAC: 'aac ' };
