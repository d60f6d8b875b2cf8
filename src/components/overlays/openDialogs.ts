import { createContext, use, useSyncExternalStore } from 'react';

/** The overlay around a component: a number that is larger the higher it lies, or 0 inside the screens. */
export const OverlayContext = createContext(0);

/** The open dialogs, each with its overlay. */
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

/** Props that hide a view from screen readers while a dialog covers it; browsers need only the dialog's `aria-modal`. */
export function useHiding() {
  const own = use(OverlayContext);
  const isCovered = useSyncExternalStore(watchDialogs, () => dialogs.some(({ overlay }) => overlay > own));
  return {
    accessibilityElementsHidden: isCovered,
    importantForAccessibility: isCovered ? 'no-hide-descendants' : 'auto',
  } as const;
}

/** Counts a dialog as open until the returned function is called. */
export function addDialog(overlay: number) {
  const added = { overlay };
  show([...dialogs, added]);
  return () => show(dialogs.filter((dialog) => dialog !== added));
}
