/** Schemes that run scripts or embed a page. Such an address from outside is never opened. */
const scriptAddress = /^(javascript|vbscript|data|blob|file|filesystem|about|view-source):/i;

export function isSafeAddress(address: string) {
  // Browsers skip white space and control characters when they read a scheme.
  return !scriptAddress.test(address.replace(/[\u0000-\u0020\u007f-\u00a0]/g, ''));
}

/** Web views open http and https only: a page's scripts could read files and other apps' content. */
export const isWebAddress = (address: string) => /^https?:\/\//i.test(address.trim());
