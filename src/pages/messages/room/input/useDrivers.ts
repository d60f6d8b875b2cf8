import { useState } from 'react';
import { dismissKeyboard } from '#/platform/device/keyboard';

export type PanelName = 'emoji' | 'toolbox';
export type DriverName = 'keyboard' | PanelName;

/** Controls what is open below the input bar: the keyboard or one of the panels. */
export function useDrivers() {
  const [panel, setPanel] = useState<PanelName>();
  // A panel that is opened during typing takes the keyboard's place once the input has lost the focus.
  const [isTyping, setTyping] = useState(false);
  const driver: DriverName | undefined = isTyping ? 'keyboard' : panel;
  return {
    driver,
    panel,
    noteTyping(isFocused: boolean) {
      setTyping(isFocused);
      if (isFocused) setPanel(undefined);
    },
    show: setPanel,
    toggle: (name: PanelName) => setPanel((shown) => (shown === name ? undefined : name)),
    hidePanel: () => setPanel(undefined),
    close() {
      dismissKeyboard();
      setPanel(undefined);
    },
  };
}

export type Drivers = ReturnType<typeof useDrivers>;
