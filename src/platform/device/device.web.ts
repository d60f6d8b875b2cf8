import release from '#/config/release.json';
import type { Device } from './device';

const agent = navigator.userAgent;
const isIOS = /iPhone|iPad|iPod/.test(agent);
const isPad = agent.includes('iPad');
const version = (isIOS ? /OS (\d+(?:_\d+)*)/ : /Android (\d+(?:\.\d+)*)/).exec(agent)?.[1];
const androidModel = /Android [^;)]*; ([^;)]+)/.exec(agent)?.[1];

/** Browsers count as phones: as an iPhone by their user agent, otherwise as Android. */
export const device: Device = {
  os: isIOS ? 'ios' : 'android',
  osName: isIOS ? 'iOS' : 'Android',
  osVersion: version?.replaceAll('_', '.') ?? '',
  model: androidModel ?? (isPad ? 'iPad' : isIOS ? 'iPhone' : 'Browser'),
  appVersion: release.version,
  appId: '',
  isPad,
};

const ID_COOKIE = 'device-id';
/** A year in seconds. */
const ID_LIFETIME = 31_536_000;

/** The device's id is stored in a cookie, since the app clears its storage at logout. */
export async function getUniqueId(): Promise<string> {
  const known = new RegExp(`(?:^|; )${ID_COOKIE}=([^;]+)`).exec(document.cookie)?.[1];
  if (known) return known;
  const bytes = Array.from(crypto.getRandomValues(new Uint8Array(8)));
  const id = bytes.map((byte) => byte.toString(16).padStart(2, '0')).join('');
  document.cookie = `${ID_COOKIE}=${id}; max-age=${ID_LIFETIME}; path=/; samesite=strict`;
  return id;
}
