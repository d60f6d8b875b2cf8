import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { OverlayHost } from '#/components/overlays/overlayLayer';
import { persistor } from '#/store/persistor';
import { store } from '#/store/store';
import { RootNavigator } from './RootNavigator';

export function App() {
  return (
    <Provider store={store}>
      <PersistGate persistor={persistor}>
        <OverlayHost>
          <RootNavigator />
        </OverlayHost>
      </PersistGate>
    </Provider>
  );
}
