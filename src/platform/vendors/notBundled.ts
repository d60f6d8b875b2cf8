/** Takes the place of an SDK's call until the SDK is part of the build. */
export async function notBundled(): Promise<never> {
  throw new Error('The SDK is not part of this build: see docs/vendors.md');
}
