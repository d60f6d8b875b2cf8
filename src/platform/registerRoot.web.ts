import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';

const loadChunk = '__loadBundleAsync';
const chunks = globalThis as unknown as Record<typeof loadChunk, (path: string) => Promise<void>>;

/**
 * The code that several screens share comes with the first of them, not with the first tab. The build names it in the
 * page (see tools/project.mjs).
 */
function loadSharedCodeWithScreens() {
  const load = chunks[loadChunk];
  const shared = document.querySelector<HTMLLinkElement>('#shared-code')?.href;
  if (shared) chunks[loadChunk] = (path) => load(shared).then(() => load(path));
}

export function registerRoot(App: ComponentType) {
  loadSharedCodeWithScreens();
  registerRootComponent(App);
}
