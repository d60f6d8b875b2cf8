import { store } from '#/store/store';

/** A value of the server's system configuration; none until the list has arrived. */
export function getSysConfigValueByKey(key: string): string | undefined {
  if (!key) return undefined;
  const { sysConfig } = store.getState().omuReducer;
  return sysConfig ? sysConfig.find((entry) => entry.Key === key)?.Value : undefined;
}

/** Simplified characters to traditional ones, by the server's tables. */
export function trans(text: string): string;
export function trans(text: string | undefined): string | undefined;
export function trans(text: string | undefined) {
  const simplified = getSysConfigValueByKey('jianti');
  const traditional = getSysConfigValueByKey('fanti');
  if (!text || !simplified || !traditional) return text;
  return Array.from(text, (character) => traditional[simplified.indexOf(character)] ?? character).join('');
}
