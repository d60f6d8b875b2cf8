import { type ComponentType, useLayoutEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardContext, KeyboardProvider, useKeyboardContext } from 'react-native-keyboard-controller';
import { observable } from '../observable';

const providedContext = observable<ReturnType<typeof useKeyboardContext> | undefined>(undefined);

function ContextOutlet() {
  const context = useKeyboardContext();
  useLayoutEffect(() => providedContext.set(context), [context]);
  return null;
}

/**
 * The library's provider, which reports how the window's keyboard moves. It is rendered beside the app instead of
 * around it, or the first tab would have to wait until Reanimated is loaded. It fills the window, because iPhones
 * report a rotation only when its view is laid out again.
 */
export const KeyboardObserver = () => (
  <View pointerEvents="none" style={StyleSheet.absoluteFill}>
    <KeyboardProvider>
      <ContextOutlet />
    </KeyboardProvider>
  </View>
);

/** Gives a component the provider's context. The component is rendered once the provider is mounted. */
export const withKeyboard = <Props extends object>(Inner: ComponentType<Props>) =>
  function WithKeyboard(props: Props) {
    const context = useSyncExternalStore(providedContext.subscribe, providedContext.get);
    return (
      context && (
        <KeyboardContext value={context}>
          <Inner {...props} />
        </KeyboardContext>
      )
    );
  };
