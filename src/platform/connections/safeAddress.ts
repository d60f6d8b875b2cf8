/** Addresses that run as script or carry their own page: no outside text may open one. */
const scriptAddress = /^(javascript|vbscript|data|blob|file|filesystem|about|view-source):/i;

export function isSafeAddress(address: string) {
  // Browsers skip white space and control characters when they read a scheme.
  return !scriptAddress.test(address.replace(/[\u0000-\u0020\u007f-\u00a0]/g, ''));
}

/** Whether a web view may show it. Files and other apps' contents would lie open to the page's scripts. */
export const isWebAddress = (address: string) => /^https?:\/\//i.test(address.trim());
