import { isSafeAddress } from './addressChecks';
import { sandboxAddress } from './sandboxAddress';

export async function openAddress(address: string) {
  if (!isSafeAddress(address)) throw new Error('address refused');
  window.open(address, '_blank', 'noopener');
}

/** Browsers cannot tell which apps are installed, so the sandbox reports a list. */
export async function canOpenAddress(address: string) {
  const scheme = address.split(':', 1)[0]!.toLowerCase();
  if (['http', 'https', 'mailto', 'tel'].includes(scheme)) return true;
  const installed: string[] = await (await fetch(`${sandboxAddress}/outside/schemes`)).json();
  return installed.includes(scheme);
}

export const openAppSettings = async () => {};

/** In browsers, "?link=…" in the page's address simulates the link that started the app. */
export const getStartLink = async () => new URLSearchParams(window.location.search).get('link');

/** In tests a link arrives as the window event "applink", whose detail is the address. */
export function onLink(listener: (address: string) => void) {
  const onEvent = (event: Event) => listener(String((event as CustomEvent).detail));
  window.addEventListener('applink', onEvent);
  return () => window.removeEventListener('applink', onEvent);
}
