import { isSafeAddress } from './addressChecks';
import { sandboxAddress } from './sandboxAddress';

export async function openAddress(address: string) {
  if (!isSafeAddress(address)) throw new Error('address refused');
  window.open(address, '_blank', 'noopener');
}

/** A browser cannot tell which apps are installed; the sandbox says which ones count as such. */
export async function canOpenAddress(address: string) {
  const scheme = address.split(':', 1)[0]!.toLowerCase();
  if (['http', 'https', 'mailto', 'tel'].includes(scheme)) return true;
  const installed: string[] = await (await fetch(`${sandboxAddress}/outside/schemes`)).json();
  return installed.includes(scheme);
}

export const openAppSettings = async () => {};

/** The page's own address is no link: "?link=…" stands in for the one that started the app. */
export const getStartLink = async () => new URLSearchParams(window.location.search).get('link');

/** A link that arrives while the app runs comes as the window event "applink" with the address as detail. */
export function onLink(listener: (address: string) => void) {
  const onEvent = (event: Event) => listener(String((event as CustomEvent).detail));
  window.addEventListener('applink', onEvent);
  return () => window.removeEventListener('applink', onEvent);
}
