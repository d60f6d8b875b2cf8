import { SafeAreaProvider } from 'react-native-safe-area-context';
import { OverlayHost } from '#/components';
import { initialWindowMetrics } from '#/platform/device/windowMetrics';
import { RootNavigator } from './RootNavigator';
import { StoreProvider } from './StoreProvider';

export function App() {
  return (
    <StoreProvider>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <OverlayHost>
          <RootNavigator />
        </OverlayHost>
      </SafeAreaProvider>
    </StoreProvider>
  );
}
