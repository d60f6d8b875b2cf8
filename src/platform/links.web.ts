import { isSafeAddress } from './safeAddress';

const isWebAddress = (address: string) => /^(https?|mailto|tel):/i.test(address);

export async function openAddress(address: string) {
  if (!isSafeAddress(address)) throw new Error('address refused');
  window.open(address, '_blank', 'noopener');
}

/** A browser cannot tell which apps are installed. */
export const canOpenAddress = async (address: string) => isWebAddress(address);

export const openAppSettings = async () => {};

/** The page's own address is no link: "?link=…" stands in for the one that started the app. */
export const getStartLink = async () => new URLSearchParams(window.location.search).get('link');

/** A link that arrives while the app runs comes as the window event "applink" with the address as detail. */
export function onLink(listener: (address: string) => void) {
  const onEvent = (event: Event) => listener(String((event as CustomEvent).detail));
  window.addEventListener('applink', onEvent);
  return () => window.removeEventListener('applink', onEvent);
}
