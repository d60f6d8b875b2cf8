import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { type ReactNode, useContext, useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { observable } from '#/platform/observable';
import { GestureRoot } from '#/platform/views/gestures';
import { OverlayContext, useHiding } from '#/platform/views/openDialogs';
import { ErrorBoundary } from '../page/ErrorBoundary';
import { noteTouch, PressRendering } from '../pressables/pressRules';

/** A handle to one element of the overlay layer above all screens. */
export interface OverlayNode {
  update(element: ReactNode): void;
  destroy(): void;
}

const shown = observable<readonly { id: number; element: ReactNode }[]>([]);
let lastId = 0;

export function addOverlay(element: ReactNode): OverlayNode {
  const id = ++lastId;
  shown.set([...shown.get(), { id, element }]);
  return {
    update: (next) => shown.set(shown.get().map((node) => (node.id === id ? { id, element: next } : node))),
    destroy: () => shown.set(shown.get().filter((node) => node.id !== id)),
  };
}

/** For each slot in use, the function that hides its overlay. */
const filledSlots = new Set<() => void>();

/** Hides the overlays of all slots; messages and the dialogs of screens stay. */
export const hideOverlays = () => filledSlots.forEach((hide) => hide());

/** Creates a slot for an overlay of which only one may be visible: a new one replaces the current one at once. */
export function overlaySlot() {
  let current: { node: OverlayNode; element: ReactNode; onRemoved?: () => void } | undefined;
  function hide() {
    const removed = current;
    // Cleared first, as `onRemoved` may use the slot again.
    current = undefined;
    filledSlots.delete(hide);
    removed?.node.destroy();
    removed?.onRemoved?.();
  }
  return {
    /** `onRemoved` is called once, when the element is hidden, replaced or destroyed. */
    show(element: ReactNode, onRemoved?: () => void) {
      hide();
      filledSlots.add(hide);
      const node = addOverlay(element);
      current = { node, element, onRemoved };
      const destroy = () => {
        // A later overlay of the slot stays.
        if (current?.node === node) hide();
      };
      return { ...node, destroy };
    },
    /** Shows `element` in place of the visible one, if there is one, until the work has settled. */
    changeWhile<Result>(element: ReactNode, work: Promise<Result>) {
      const changed = current;
      changed?.node.update(element);
      return work.finally(() => changed?.node.update(changed.element));
    },
    hide,
  };
}

function OverlayLayer() {
  return useSyncExternalStore(shown.subscribe, shown.get).map(({ id, element }) => (
    <OverlayContext key={id} value={id}>
      <ErrorBoundary>{element}</ErrorBoundary>
    </OverlayContext>
  ));
}

/** Wraps the app; the overlay layer is drawn above it, and the rules for presses cover both. */
export function OverlayHost({ children }: { children: ReactNode }) {
  const hiding = useHiding();
  return (
    <GestureRoot style={styles.host} onStartShouldSetResponderCapture={noteTouch}>
      {/* If React Native collapsed this view, opening a dialog would attach all native views anew. */}
      <View collapsable={false} {...hiding} style={styles.host}>
        {children}
      </View>
      <OverlayLayer />
      <PressRendering />
    </GestureRoot>
  );
}

/** Draws its children above all screens; they keep the navigation context of their own screen. */
export function OverlayPortal({ children }: { children: ReactNode }) {
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const node = useRef<OverlayNode>(null);
  useLayoutEffect(() => {
    const added = addOverlay(null);
    node.current = added;
    return added.destroy;
  }, []);
  // Updates the same node, so the overlay keeps its place, and in the same commit, so text fields keep their cursor.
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
