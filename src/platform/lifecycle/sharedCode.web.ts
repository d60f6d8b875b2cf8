type LoadBundle = (address: string) => Promise<void>;
const bundler = globalThis as typeof globalThis & { __loadBundleAsync: LoadBundle };

/** The first `import()` also loads the code that several lazy screens share, from the file named in index.html. */
export function fetchSharedCodeLate() {
  const sharedCode = document.querySelector<HTMLMetaElement>('meta[name="shared-code"]')?.content;
  if (!sharedCode) return;
  const load = bundler.__loadBundleAsync;
  bundler.__loadBundleAsync = (address) => load(sharedCode).then(() => load(address));
}
