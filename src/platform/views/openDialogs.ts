import { createContext, use, useSyncExternalStore } from 'react';

/** The stacking order of the overlay in which a component is drawn: higher overlays have larger numbers, screens 0. */
export const OverlayContext = createContext(0);

/** The open dialogs, each with the stacking order of its overlay. */
let dialogs: readonly { overlay: number }[] = [];
const listeners = new Set<() => void>();

function show(next: typeof dialogs) {
  dialogs = next;
  listeners.forEach((listener) => listener());
}

/** Calls the listener whenever a dialog opens or closes, until the returned function is called. */
export function watchDialogs(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const isDialogOpen = () => dialogs.length > 0;

/**
 * Props for a view whose content a dialog may cover: phones' screen readers would still find it there. Browsers hide it
 * by themselves, because of the dialog's `aria-modal`.
 */
export function useHiding() {
  const own = use(OverlayContext);
  const isCovered = useSyncExternalStore(watchDialogs, () => dialogs.some(({ overlay }) => overlay > own));
  return {
    accessibilityElementsHidden: isCovered,
    importantForAccessibility: isCovered ? 'no-hide-descendants' : 'auto',
  } as const;
}

/** Registers an open dialog. The returned function removes it again. */
export function addDialog(overlay: number) {
  const added = { overlay };
  show([...dialogs, added]);
  return () => show(dialogs.filter((dialog) => dialog !== added));
}
