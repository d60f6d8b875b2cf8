import { type ReactNode, useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { OverlayHost, PageBoundary } from '#/components';
import { initialWindowMetrics } from '#/platform/device/windowMetrics';
import { persistStore } from '#/store/persistor';
import { store } from '#/store/store';
import { RootNavigator } from './RootNavigator';

const restoring = persistStore(store);

/** Renders the app once the store has restored the login. */
function StoreProvider({ children }: { children: ReactNode }) {
  const [isRestored, setRestored] = useState(false);
  useEffect(() => void restoring.then(() => setRestored(true)), []);
  return <Provider store={store}>{isRestored && children}</Provider>;
}

export function App() {
  return (
    <StoreProvider>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <OverlayHost>
          <PageBoundary isBack={false}>
            <RootNavigator />
          </PageBoundary>
        </OverlayHost>
      </SafeAreaProvider>
    </StoreProvider>
  );
}
