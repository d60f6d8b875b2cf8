import type { PictureSource } from './Picture';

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
}

export type PushCommand = 'startPusher' | 'stopPusher' | 'switchCamera' | 'destroyView';

/** No kit that sends a stream is part of this build. What the push view is told ends here, where tests read it. */
export const pushRecord = {
  commands: [] as PushCommand[],
  properties: {} as Partial<PushProperties & { source: string }>,
};
