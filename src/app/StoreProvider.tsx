import { type ReactNode, useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { persistStore } from '#/store/persistor';
import { store } from '#/store/store';

const restoring = persistStore(store);

/** Renders the app once the store has restored the login. */
export function StoreProvider({ children }: { children: ReactNode }) {
  const [isRestored, setRestored] = useState(false);
  useEffect(() => void restoring.then(() => setRestored(true)), []);
  return <Provider store={store}>{isRestored && children}</Provider>;
}
