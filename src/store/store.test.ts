import type { ChatIdentity } from '#/net/contract/messages';
import { session, shopAuth } from '#/net/session';
import { secureStorage } from '#/platform/files/secureStorage';
import { storage } from '#/platform/files/storage';
import { reportError } from '#/platform/reportError';
import { appStorage, LOGIN_KEY } from './appStorage';
import { persistStore } from './persistor';
import { connectSession } from './session';
import { reduxLogin, reduxSaveChatUserData } from './slices/authReducer';
import { setC2CMessageList } from './slices/messageReducer';
import { handleSaveUserWalletBalance, saveBatteryLevel } from './slices/microReducer';
import { reduxCloudFilesFinish, reduxUserInfoKestro } from './slices/omuReducer';
import { forgetAddresses, getAddressList } from './slices/orderReducer';
import { setHistorySearch } from './slices/persistReducer';
import { getCartsRedux } from './slices/productReducer';
import { updateNewsPublishStatus } from './slices/publisherReducer';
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

jest.mock('#/platform/files/secureStorage', () => ({ secureStorage: mockKeyStore() }));

jest.useFakeTimers();

const settle = () => jest.advanceTimersByTimeAsync(0);

/** Starts the app's store and waits until the persisted state is restored. */
async function start() {
  const started = createAppStore();
  await persistStore(started);
  return started;
}

global.fetch = async () => new Response('{"Code":1000}');

test('the login and the search history survive a restart, and only the key store holds the login', async () => {
  const first = await start();
  expect(first.getState().authReducer).toMatchObject({ isLogin: false, tokenObj: '' });
  await expect(first.dispatch(reduxLogin({ Token: 'secret' }))).resolves.toMatchObject({ value: { Token: 'secret' } });
  first.dispatch(setHistorySearch(['耳機']));
  await settle();

  expect(await storage.getItem('root')).not.toContain('secret');
  const second = await start();
  expect(second.getState().authReducer).toMatchObject({ isLogin: true, tokenObj: { Token: 'secret' } });
  expect(second.getState().persistReducer.historySearch).toEqual(['耳機']);

  await appStorage.clear(7);
  expect((await start()).getState().authReducer.isLogin).toBe(false);
});

test.each(['{broken', 'null', '{"historySearch":"{"}'])('a stored record %s still opens the app', async (record) => {
  await storage.setItem('root', record);
  expect((await start()).getState().persistReducer.historySearch).toEqual([]);
});

describe('when the key store fails or is late at the start', () => {
  /** Contains `_persist`, a field that earlier versions have stored. */
  const STORED = JSON.stringify({ tokenObj: '{"Token":"old"}', isLogin: 'true', _persist: '{"version":-1}' });
  /** Milliseconds after which the app starts without the stored login. */
  const PATIENCE = 5000;
  const late = () => new Promise<string>((resolve) => setTimeout(resolve, PATIENCE + 1, STORED));

  async function startWith(read: () => Promise<string>) {
    await secureStorage.setItem(LOGIN_KEY, STORED);
    jest.spyOn(secureStorage, 'getItem').mockImplementationOnce(read);
    const started = createAppStore();
    const opened = jest.fn();
    persistStore(started).then(opened);
    // An action that leaves the slice as it was must not overwrite the stored login.
    started.dispatch(reduxSaveChatUserData({} as ChatIdentity));
    await jest.advanceTimersByTimeAsync(PATIENCE);
    expect(opened).toHaveBeenCalled();
    expect(await secureStorage.getItem(LOGIN_KEY)).toBe(STORED);
    return started;
  }

  test.each([
    ['fails', () => Promise.reject(new Error('locked'))],
    ['is late', late],
  ])('the stored login is restored, though reading %s', async (_, read) => {
    const started = await startWith(read);
    await jest.advanceTimersByTimeAsync(PATIENCE);
    expect(started.getState().authReducer).toEqual({ isLogin: true, tokenObj: { Token: 'old' }, chatUserData: {} });
  });

  test('a new login is kept even if the old one can never be read', async () => {
    const read = jest.spyOn(secureStorage, 'getItem').mockRejectedValue(new Error('bad key'));
    const started = createAppStore();
    persistStore(started).catch(reportError);
    await started.dispatch(reduxLogin({ Token: 'new' }));
    await jest.advanceTimersByTimeAsync(60_000);
    read.mockRestore();
    expect((await start()).getState().authReducer.tokenObj).toEqual({ Token: 'new' });
  });

  test('a sign-in made meanwhile is not undone', async () => {
    const started = await startWith(late);
    await started.dispatch(reduxLogin({ Token: 'new' }));
    await jest.advanceTimersByTimeAsync(PATIENCE);
    expect(started.getState().authReducer.tokenObj).toEqual({ Token: 'new' });
    expect((await start()).getState().authReducer.tokenObj).toEqual({ Token: 'new' });
  });
});

test('after a forced logout the state is that before the sign-in', async () => {
  const { dispatch, getState } = store;
  connectSession({ loginAtShop: jest.fn() });
  dispatch(saveBatteryLevel('57'));
  const before = getState();

  await dispatch(reduxLogin({ Token: 'main' }));
  dispatch(saveAuth({ token: 'shop' }));
  dispatch(reduxSaveChatUserData({ ChatUserID: 'a', ChatUserSign: 'sign' }));
  dispatch(setC2CMessageList({ chatUserId: 'a', message: [{ msgID: '1', sender: 'a', elemType: 1, timestamp: 1 }] }));
  handleUserBanksAction(dispatch, [{ ID: 1, BankCode: '0001', BankName: 'A', Card: '1' }]);
  handleSaveUserWalletBalance(dispatch, { TotalHoney: 250 });
  const address = { name: 'A', phonenum: '1', address: 'A', regionId: 1 };
  dispatch(getAddressList.fulfilled([{ id: 1, isDefault: 1, ...address }]));
  dispatch(getCartsRedux.fulfilled({ skus: { 7: 1 } }));
  dispatch(setHistorySearch(['耳機']));
  dispatch(updateNewsPublishStatus(true));
  dispatch(reduxCloudFilesFinish([]));
  await settle();
  expect([session.getToken(), shopAuth.token]).toEqual(['main', 'shop']);

  const late = dispatch(reduxUserInfoKestro());
  session.forceLogout();
  await expect(late).rejects.toBeDefined();
  expect([session.getToken(), shopAuth.token]).toEqual([undefined, undefined]);
  expect(getState()).toEqual(before);
});

test('a shop login without a token still opens what needs none', () => {
  store.dispatch(saveAuth());
  expect(store.getState().userReducer.isLogin).toBe(true);
  expect(shopAuth.token).toBeUndefined();
});

test('an answer from before a change of the addresses does not bring the old ones back', async () => {
  shopAuth.token = 'shop';
  const early = store.dispatch(getAddressList());
  await store.dispatch(forgetAddresses());
  await early;
  expect(store.getState().orderReducer.addressList).toBe('');
});
