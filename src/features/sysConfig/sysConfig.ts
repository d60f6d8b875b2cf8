import { type RootState, store, useAppSelector } from '#/store/store';

/** The value of a key. An empty key has none, even if the service sends an entry for it. */
function valueOf({ omuReducer: { sysConfig } }: RootState, key: string) {
  return key && sysConfig ? sysConfig.find((entry) => entry.Key === key)?.Value : undefined;
}

function toTraditional(text: string | undefined, simplified?: string, traditional?: string) {
  if (!text || !simplified || !traditional) return text;
  return Array.from(text, (character) => traditional[simplified.indexOf(character)] ?? character).join('');
}

/** A value of the system configuration; undefined until loaded. */
export const getSysConfigValueByKey = (key: string) => valueOf(store.getState(), key);

/** Like `getSysConfigValueByKey`, but renders the component again when the configuration has loaded. */
export const useSysConfigValue = (key: string) => useAppSelector((state) => valueOf(state, key));

export const useHasSysConfig = () => useAppSelector(({ omuReducer }) => !!omuReducer.sysConfig);

/** Converts simplified Chinese characters to traditional ones, with tables from the server. */
export function trans(text: string): string;
export function trans(text: string | undefined): string | undefined;
export function trans(text: string | undefined) {
  return toTraditional(text, getSysConfigValueByKey('jianti'), getSysConfigValueByKey('fanti'));
}

/** Like `trans`, but renders the component again when the tables have loaded. */
export const useTrans = (text: string | undefined) =>
  toTraditional(text, useSysConfigValue('jianti'), useSysConfigValue('fanti'));
