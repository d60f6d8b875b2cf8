import type { PushProperties } from '#/platform/media/pusher';

/** The native code knows each quality and sound by its place in these lists. */
const numbered = (labels: string) => labels.split(' ').map((label, value) => ({ label, value }));

export const MAP_VIDEO_QUALITY = numbered('標清 高清 超清');
export const MAP_REVERB = numbered('關閉 KTV 小房間 大會堂 低沈 洪亮');
export const MAP_VOICE = numbered('關閉 熊孩子 蘿莉 大叔 重金屬 感冒 外國人 困獸 死肥仔 強電流 重機械 空靈');

/** The settings of picture and sound with which a live room opens. */
export const DEFAULT_PROPERTIES: PushProperties = {
  setFilter: null,
  setSpecialRatio: 0.5,
  setWhitenessLevel: 4,
  setRuddyLevel: 4,
  setBeautyStyle: 0,
  setBeautyLevel: 4,
  setMirror: false,
  turnOnFlashLight: false,
  setVideoQuality: 0,
  setReverb: 0,
  setVoiceChangerType: 0,
};
