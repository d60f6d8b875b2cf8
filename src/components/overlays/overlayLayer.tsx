import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { Fragment, type ReactNode, useContext, useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import { type GestureResponderEvent, StyleSheet } from 'react-native';
import { GestureRoot } from '#/platform/views/gestures';
import { frontRoute } from '#/navigation';
import { watchTaps } from '../pressables/pressRules';

/** One element above all screens. */
export interface OverlayNode {
  update(element: ReactNode): void;
  destroy(): void;
}

let shown: readonly { id: number; element: ReactNode }[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

function show(next: typeof shown) {
  shown = next;
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export function addOverlay(element: ReactNode): OverlayNode {
  const id = ++lastId;
  show([...shown, { id, element }]);
  return {
    update: (next) => show(shown.map((node) => (node.id === id ? { id, element: next } : node))),
    destroy: () => show(shown.filter((node) => node.id !== id)),
  };
}

/** For each slot that shows something: the function that hides it, and the screen that had focus when it opened. */
const filledSlots = new Map<() => void, string | undefined>();

/** Hides what has been opened over certain screens. */
export function hideOverlaysOf(isSuchScreen: (name: string) => boolean) {
  filledSlots.forEach((screen, hide) => screen && isSuchScreen(screen) && hide());
}

/** The place of an overlay that stands on screen once at most: a new one replaces the old one at once. */
export function overlaySlot() {
  let current: { node: OverlayNode; onRemoved?: () => void } | undefined;
  function hide() {
    filledSlots.delete(hide);
    current?.node.destroy();
    current?.onRemoved?.();
    current = undefined;
  }
  return {
    /** `onRemoved` is called when the element is hidden or replaced. */
    show(element: ReactNode, onRemoved?: () => void) {
      hide();
      filledSlots.set(hide, frontRoute()?.name);
      current = { node: addOverlay(element), onRemoved };
      return current.node;
    },
    hide,
  };
}

function OverlayLayer() {
  return useSyncExternalStore(subscribe, () => shown).map(({ id, element }) => <Fragment key={id}>{element}</Fragment>);
}

function watchTouch(event: GestureResponderEvent) {
  watchTaps(event);
  return false;
}

/** Holds the app; everything that is added to the overlay layer stands above it. */
export function OverlayHost({ children }: { children: ReactNode }) {
  return (
    <GestureRoot style={styles.host} onStartShouldSetResponderCapture={watchTouch}>
      {children}
      <OverlayLayer />
    </GestureRoot>
  );
}

/** Draws its children above all screens; they keep the navigation of the screen that they belong to. */
export function OverlayPortal({ children }: { children: ReactNode }) {
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const node = useRef<OverlayNode>(null);
  useLayoutEffect(() => {
    const added = addOverlay(null);
    node.current = added;
    return added.destroy;
  }, []);
  // In the same commit, or text fields in the overlay would lose their cursor's place.
  useLayoutEffect(() =>
    node.current?.update(
      <NavigationContext value={navigation}>
        <NavigationRouteContext value={route}>{children}</NavigationRouteContext>
      </NavigationContext>,
    ),
  );
  return null;
}

const styles = StyleSheet.create({ host: { flex: 1 } });
