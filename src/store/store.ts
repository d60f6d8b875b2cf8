import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import { restorable } from './restored';
import { authReducer } from './slices/authReducer';
import { hallReducer } from './slices/hallReducer';
import { liveReducer } from './slices/liveReducer';
import { mainReducer } from './slices/mainReducer';
import { mallReducer } from './slices/mallReducer';
import { marksReducer } from './slices/marksReducer';
import { messageReducer } from './slices/messageReducer';
import { microReducer } from './slices/microReducer';
import { omuReducer } from './slices/omuReducer';
import { orderReducer } from './slices/orderReducer';
import { persistReducer } from './slices/persistReducer';
import { productReducer } from './slices/productReducer';
import { publishReducer } from './slices/publisherReducer';
import { userReducer } from './slices/userReducer';
import { walletReducer } from './slices/walletReducer';

export const reducer = combineReducers({
  mainReducer,
  persistReducer: restorable('persistReducer', persistReducer),
  productReducer,
  userReducer,
  orderReducer,
  liveReducer,
  omuReducer,
  authReducer: restorable('authReducer', authReducer),
  marksReducer,
  microReducer,
  walletReducer,
  mallReducer,
  hallReducer,
  messageReducer,
  publisherReducer: publishReducer,
});

export const createAppStore = () =>
  configureStore({
    reducer,
    // Actions may carry objects of the chat SDK, so the development checks for plain payloads are disabled.
    middleware: (standard) => standard({ immutableCheck: false, serializableCheck: false }),
  });

export const store = createAppStore();

export type RootState = ReturnType<typeof store.getState>;
export type AppDispatch = typeof store.dispatch;

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
