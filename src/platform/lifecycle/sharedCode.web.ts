type LoadBundle = (address: string) => Promise<void>;
const bundler = globalThis as typeof globalThis & { __loadBundleAsync: LoadBundle };

/** All that several lazy screens share is one large file, which index.html names. The first `import()` fetches it. */
export function fetchSharedCodeLate() {
  const sharedCode = document.querySelector<HTMLMetaElement>('meta[name="shared-code"]')?.content;
  if (!sharedCode) return;
  const load = bundler.__loadBundleAsync;
  bundler.__loadBundleAsync = (address) => load(sharedCode).then(() => load(address));
}
