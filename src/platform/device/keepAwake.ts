import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

export const keepScreenOn = {
  /** With true the display stays on, with false it may sleep again. */
  setKeepScreenOn: (isOn: boolean) => (isOn ? activateKeepAwakeAsync() : deactivateKeepAwake()),
};
