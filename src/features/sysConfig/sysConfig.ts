import { type RootState, store, useAppSelector } from '#/store/store';

function valueOf({ omuReducer: { sysConfig } }: RootState, key: string) {
  return key && sysConfig ? sysConfig.find((entry) => entry.Key === key)?.Value : undefined;
}

function toTraditional(text: string | undefined, simplified?: string, traditional?: string) {
  if (!text || !simplified || !traditional) return text;
  return Array.from(text, (character) => traditional[simplified.indexOf(character)] ?? character).join('');
}

/** A value of the server's system configuration; none until the list has arrived. */
export const getSysConfigValueByKey = (key: string) => valueOf(store.getState(), key);

/** The same for what is drawn, which may be before the list has arrived. */
export const useSysConfigValue = (key: string) => useAppSelector((state) => valueOf(state, key));

/** Whether the list has arrived, so that a value that is missing stays missing. */
export const useHasSysConfig = () => useAppSelector(({ omuReducer }) => !!omuReducer.sysConfig);

/** Simplified characters to traditional ones, by the server's tables. */
export function trans(text: string): string;
export function trans(text: string | undefined): string | undefined;
export function trans(text: string | undefined) {
  return toTraditional(text, getSysConfigValueByKey('jianti'), getSysConfigValueByKey('fanti'));
}

/** The same for a text that may be drawn before the tables have come. */
export function useTrans(text: string | undefined) {
  const simplified = useAppSelector((state) => valueOf(state, 'jianti'));
  const traditional = useAppSelector((state) => valueOf(state, 'fanti'));
  return toTraditional(text, simplified, traditional);
}
