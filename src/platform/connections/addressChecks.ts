/** URL schemes that run scripts, embed data or read files. Addresses from outside with one of them are not opened. */
const UNSAFE_SCHEME = /^(javascript|vbscript|data|blob|file|filesystem|about|view-source):/i;

export function isSafeAddress(address: string) {
  // Browsers ignore white space and control characters in a scheme, so they are removed first.
  return !UNSAFE_SCHEME.test(address.replace(/[\u0000-\u0020\u007f-\u00a0]/g, ''));
}

/** Web views open http and https only: with other schemes, scripts could read files and other apps' content. */
export const isWebAddress = (address: string) => /^https?:\/\//i.test(address.trim());
