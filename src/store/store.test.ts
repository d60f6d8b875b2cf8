import { persistStore } from 'redux-persist';
import { session, shopAuth } from '#/net/session';
import { storage } from '#/platform/storage';
import { appStorage } from './appStorage';
import { connectSession } from './session';
import { reduxLogin } from './slices/authReducer';
import { setC2CMessageList } from './slices/messageReducer';
import { getAddressList } from './slices/orderReducer';
import { setHistorySearch } from './slices/persistReducer';
import { getCartsRedux } from './slices/productReducer';
import { saveAuth } from './slices/userReducer';
import { handleUserBanksAction } from './slices/walletReducer';
import { createAppStore, store } from './store';

function mockKeyStore() {
  const entries = new Map<string, string>();
  return {
    getItem: async (key: string) => entries.get(key) ?? null,
    setItem: async (key: string, value: string) => void entries.set(key, value),
    removeItem: async (key: string) => void entries.delete(key),
  };
}

jest.mock('#/platform/secureStorage', () => ({ secureStorage: mockKeyStore() }));

// The store gives up on a hanging storage after seconds; that timer must not hold the run.
jest.useFakeTimers({ advanceTimers: true });
afterAll(() => jest.useRealTimers());

const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

/** The store as it is after a start of the app, once the gate has opened. */
async function start() {
  const store = createAppStore();
  const persistor = persistStore(store);
  await new Promise<void>((resolve) => {
    const check = () => persistor.getState().bootstrapped && resolve();
    persistor.subscribe(check);
    check();
  });
  return store;
}

global.fetch = async () => new Response('{"Code":1000}');

test('the login and the search history survive a restart, the login in the key store alone', async () => {
  const first = await start();
  expect(first.getState().authReducer).toMatchObject({ isLogin: false, tokenObj: '' });
  await expect(first.dispatch(reduxLogin({ Token: 'secret' }))).resolves.toMatchObject({ value: { Token: 'secret' } });
  first.dispatch(setHistorySearch(['耳機']));
  await settle();

  expect(await storage.getItem('root')).not.toContain('secret');
  const second = await start();
  expect(second.getState().authReducer).toMatchObject({ isLogin: true, tokenObj: { Token: 'secret' } });
  expect(second.getState().persistReducer.historySearch).toEqual(['耳機']);

  await appStorage.clear();
  expect((await start()).getState().authReducer.isLogin).toBe(false);
});

test.each(['{broken', 'null', '{"historySearch":"{"}'])('a stored record %s still opens the app', async (record) => {
  await storage.setItem('root', record);
  expect((await start()).getState().persistReducer.historySearch).toEqual([]);
});

test('a forced logout leaves nothing of the user behind', async () => {
  const { dispatch, getState } = store;
  const logoutOfChat = jest.fn().mockRejectedValue(new Error('no chat'));
  connectSession({ logoutOfChat });
  await dispatch(reduxLogin({ Token: 'main' }));
  dispatch(saveAuth({ token: 'shop' }));
  dispatch(setC2CMessageList({ chatUserId: 'a', message: [{ msgID: '1', sender: 'a', elemType: 1, timestamp: 1 }] }));
  handleUserBanksAction(dispatch, [{ ID: 1, BankCode: '0001', BankName: 'A', Card: '1' }]);
  const address = { name: 'A', phonenum: '1', address: 'A', regionId: 1 };
  dispatch(getAddressList.fulfilled([{ id: 1, isDefault: 1, ...address }]));
  dispatch(getCartsRedux.fulfilled({ skus: { 7: 1 } }));
  expect([session.getToken(), shopAuth.token]).toEqual(['main', 'shop']);

  session.forceLogout();
  await settle();
  expect(logoutOfChat).toHaveBeenCalled();
  expect([session.getToken(), shopAuth.token]).toEqual([undefined, undefined]);
  expect(getState()).toMatchObject({
    authReducer: { isLogin: false },
    userReducer: { isLogin: false },
    messageReducer: { c2cMessageList: {} },
    walletReducer: { userBanks: [] },
    orderReducer: { addressList: '' },
    productReducer: { cartList: {} },
  });
});

test('an exchange answer without a token is no shop login', () => {
  store.dispatch(saveAuth({}));
  expect(store.getState().userReducer.isLogin).toBe(false);
  expect(shopAuth.token).toBeUndefined();
});
