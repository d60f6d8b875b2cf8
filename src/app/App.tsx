import { useEffect } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { OverlayHost } from '#/components';
import { downloadSoundTips } from '#/features/chat';
import { KeyboardProvider } from '#/platform/keyboardViews';
import { persistor } from '#/store/persistor';
import { store } from '#/store/store';
import { ignoreError } from '#/utils/ignoreError';
import { prepareDevice } from './prepareDevice';
import { RootNavigator } from './RootNavigator';

export function App() {
  useEffect(() => {
    downloadSoundTips();
    prepareDevice().catch(ignoreError);
  }, []);

  return (
    <Provider store={store}>
      <PersistGate persistor={persistor}>
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>
          <KeyboardProvider>
            <OverlayHost>
              <RootNavigator />
            </OverlayHost>
          </KeyboardProvider>
        </SafeAreaProvider>
      </PersistGate>
    </Provider>
  );
}
