type LoadBundle = (address: string) => Promise<void>;
const bundler = globalThis as typeof globalThis & { __loadBundleAsync: LoadBundle };

/** Code shared by several lazy screens is in one file, named in index.html and loaded before the first `import()`. */
export function fetchSharedCodeLate() {
  const sharedCode = document.querySelector<HTMLMetaElement>('meta[name="shared-code"]')?.content;
  if (!sharedCode) return;
  const load = bundler.__loadBundleAsync;
  bundler.__loadBundleAsync = (address) => load(sharedCode).then(() => load(address));
}
