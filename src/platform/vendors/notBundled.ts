/** Placeholder for calls of an SDK that is not part of the build yet. */
export async function notBundled(): Promise<never> {
  throw new Error('The SDK is not part of this build: see docs/vendors.md');
}
