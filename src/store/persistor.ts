import { persistStore } from 'redux-persist';
import { store } from './store';

/** Brings the persisted slices back and tells when that is done. */
export const persistor = persistStore(store);
