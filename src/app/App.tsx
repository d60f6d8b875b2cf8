import { useEffect } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { OverlayHost } from '#/components';
import { downloadSoundTips } from '#/features/chat';
import { KeyboardProvider } from '#/platform/keyboardViews';
import { ignoreError } from '#/utils/ignoreError';
import { prepareDevice } from './prepareDevice';
import { RootNavigator } from './RootNavigator';
import { StoreProvider } from './StoreProvider';

export function App() {
  useEffect(() => {
    downloadSoundTips();
    prepareDevice().catch(ignoreError);
  }, []);

  return (
    <StoreProvider>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <KeyboardProvider>
          <OverlayHost>
            <RootNavigator />
          </OverlayHost>
        </KeyboardProvider>
      </SafeAreaProvider>
    </StoreProvider>
  );
}
