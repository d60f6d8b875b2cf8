import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import { persistReducer as persist, persistStore } from 'redux-persist';
import { persistStorage } from './persistStorage';
import { authReducer } from './slices/authReducer';
import { demoReducer } from './slices/demoReducer';
import { hallReducer } from './slices/hallReducer';
import { liveReducer } from './slices/liveReducer';
import { mainReducer } from './slices/mainReducer';
import { mallReducer } from './slices/mallReducer';
import { messageReducer } from './slices/messageReducer';
import { microReducer } from './slices/microReducer';
import { omuReducer } from './slices/omuReducer';
import { orderReducer } from './slices/orderReducer';
import { persistReducer } from './slices/persistReducer';
import { productReducer } from './slices/productReducer';
import { publishReducer } from './slices/publisherReducer';
import { userReducer } from './slices/userReducer';
import { walletReducer } from './slices/walletReducer';

const slices = combineReducers({
  mainReducer,
  demoReducer,
  persistReducer,
  productReducer,
  userReducer,
  orderReducer,
  liveReducer,
  omuReducer,
  authReducer,
  microReducer,
  walletReducer,
  mallReducer,
  hallReducer,
  messageReducer,
  publisherReducer: publishReducer,
});

const persisted = {
  key: 'root',
  keyPrefix: '',
  storage: persistStorage,
  whitelist: ['persistReducer', 'authReducer'],
};

export const store = configureStore({
  reducer: persist<RootState>(persisted, slices),
  // Actions may carry what the chat kit hands out, so the development checks of every payload stay off.
  middleware: (standard) => standard({ immutableCheck: false, serializableCheck: false }),
});

/** Tells when the persisted slices have been restored. */
export const persistor = persistStore(store);

export type RootState = ReturnType<typeof slices>;
export type AppDispatch = typeof store.dispatch;

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
