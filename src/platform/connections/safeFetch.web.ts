/** Browsers let no script follow redirects by itself. */
export const safeFetch = (address: string, request: RequestInit) => fetch(address, request);
