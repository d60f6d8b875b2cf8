import type { PictureSource } from '../views/Picture';

/** Settings of a stream's picture and sound. Levels range from 0 to 9. */
export interface PushProperties {
  /** A colour filter: a strip of pixels with the result for each shade of grey, from black to white. */
  setFilter: PictureSource | null;
  /** Intensity of the colour filter, from 0 to 1. */
  setSpecialRatio: number;
  setWhitenessLevel: number;
  setRuddyLevel: number;
  /** Style of skin smoothing: 0 smooth, 1 natural, 2 retouched. */
  setBeautyStyle: number;
  setBeautyLevel: number;
  setMirror: boolean;
  turnOnFlashLight: boolean;
  /** Video quality: 0 standard, 1 high, 2 very high. */
  setVideoQuality: number;
  /** Numbers of the SDK's sound effects; 0 is none. */
  setReverb: number;
  setVoiceChangerType: number;
  /** Whether the anchor sees the camera's picture. */
  preview?: boolean;
  /** Pauses both picture and sound. */
  pause?: boolean;
  /** Quarter turns of the picture. */
  setRenderRotation?: 0 | 1;
  setZoom?: number;
  setMute?: boolean;
  setMicVolume?: number;
  /** Address of the background music. */
  sourceBGM?: string;
  playBGM?: boolean;
  pauseBGM?: boolean;
  setBGMVolume?: number;
  setBgmPitch?: number;
}

/** Events of a stream. In the sandbox only the first two occur. */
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

/** The commands that the sandbox's view has received, for tests. */
export const pushRecord = {
  commands: [] as PushCommand[],
  /** Messages passed to `sendMessageEx`. */
  messages: [] as string[],
  properties: {} as Partial<PushProperties & { source: string }>,
};
