import type { PictureSource } from '../views/Picture';

/** What the push view can be told about picture and sound. Levels go from 0 to 9. */
export interface PushProperties {
  /** A strip that shows what becomes of each grey, from black to white. */
  setFilter: PictureSource | null;
  /** The filter's strength, from 0 to 1. */
  setSpecialRatio: number;
  setWhitenessLevel: number;
  setRuddyLevel: number;
  /** How the skin is smoothed: 0 smooth, 1 natural, 2 retouched. */
  setBeautyStyle: number;
  setBeautyLevel: number;
  setMirror: boolean;
  turnOnFlashLight: boolean;
  /** 0 standard, 1 high, 2 very high. */
  setVideoQuality: number;
  setReverb: number;
  setVoiceChangerType: number;
  /** Whether the anchor sees the camera's picture. */
  preview?: boolean;
  pause?: boolean;
  setRenderRotation?: 0 | 1;
  setZoom?: number;
  setMute?: boolean;
  setMicVolume?: number;
  /** The address of the background music. */
  sourceBGM?: string;
  playBGM?: boolean;
  pauseBGM?: boolean;
  setBGMVolume?: number;
  setBgmPitch?: number;
}

/** Only the first two are sent here; the others report on the stream and its music, which needs a streaming SDK. */
export type PushEvent =
  | 'onTXViewPushInit'
  | 'onTXViewPushBegin'
  | 'onTXViewPushError'
  | 'onTXViewPushWarn'
  | 'onTXViewPushDisconnect'
  | 'onTXViewPushNetBusy'
  | 'onBGMStart'
  | 'onBGMProgress'
  | 'onBGMComplete';

type PushCommand = 'startPusher' | 'stopPusher' | 'switchCamera' | 'destroyView' | 'sendMessageEx';

/** This build has no streaming SDK: the commands to the push view end here, where tests read them. */
export const pushRecord = {
  commands: [] as PushCommand[],
  /** What `sendMessageEx` was to put into the stream. */
  messages: [] as string[],
  handlers: {} as Partial<Record<PushEvent, () => void>>,
  properties: {} as Partial<PushProperties & { source: string }>,
};
