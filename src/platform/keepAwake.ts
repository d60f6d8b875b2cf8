import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** With true the display stays on, with false it may sleep again. */
export const setKeepScreenOn = (isOn: boolean) => (isOn ? activateKeepAwakeAsync() : deactivateKeepAwake());
