import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

export const keepScreenOn = {
  /** Keeps the display on, or with `false` lets it turn off again. */
  setKeepScreenOn: (isOn: boolean) => (isOn ? activateKeepAwakeAsync() : deactivateKeepAwake()),
};
