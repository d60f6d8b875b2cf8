import { createContext, use, useSyncExternalStore } from 'react';
import { observable } from '../observable';

/** The stacking order of the overlay in which a component is drawn: higher overlays have larger numbers, screens 0. */
export const OverlayContext = createContext(0);

/** The open dialogs, each with the stacking order of its overlay. */
const dialogs = observable<readonly { overlay: number }[]>([]);

/** Calls the listener whenever a dialog opens or closes, until the returned function is called. */
export const watchDialogs = dialogs.subscribe;

export const isDialogOpen = () => dialogs.get().length > 0;

/** Props that hide a view behind a dialog from phones' screen readers. Browsers do so because of `aria-modal`. */
export function useHiding() {
  const own = use(OverlayContext);
  const isCovered = useSyncExternalStore(watchDialogs, () => dialogs.get().some(({ overlay }) => overlay > own));
  return {
    accessibilityElementsHidden: isCovered,
    importantForAccessibility: isCovered ? 'no-hide-descendants' : 'auto',
  } as const;
}

/** Registers an open dialog. The returned function removes it again. */
export function addDialog(overlay: number) {
  const added = { overlay };
  dialogs.set([...dialogs.get(), added]);
  return () => dialogs.set(dialogs.get().filter((dialog) => dialog !== added));
}
