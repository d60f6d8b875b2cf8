import { act } from 'react';
import { runHook } from '#/utils/hooks/runHook.testing';
import { mayTell } from '#/utils/notices';
import { createLoader } from './loader';
import { useHaveArrived, useInfinityList, useRequest } from './requests';

let mockNetwork = 'wifi';
jest.mock('#/platform/connections/network', () => ({ useNetworkType: () => mockNetwork }));

/** A fake service that answers a request only when the test says so, with the request's own name. */
function slowService() {
  const waiting = new Map<string, (isFailure: boolean) => void>();
  return {
    ask: (name: string) =>
      new Promise<string>((resolve, reject) => {
        waiting.set(name, (isFailure) => (isFailure ? reject(new Error('offline')) : resolve(name)));
      }),
    answer: (name: string) => act(async () => waiting.get(name)!(false)),
    fail: (name: string) => act(async () => waiting.get(name)!(true)),
  };
}

test('a list never holds rows of two queries', async () => {
  const { ask, answer, fail } = slowService();
  const { last, update } = runHook(
    (key: string) =>
      useInfinityList(async ({ query }) => [await ask(key + query.pageNo)], { key, pageSize: 1, keyOf: (row) => row }),
    'A' as string,
  );
  await answer('A1');
  act(() => last().loadMore());
  update('B');
  expect(last()).toMatchObject({ rows: [], isLoading: true });
  await fail('B1');
  await answer('A2');
  expect(last()).toMatchObject({ rows: [], hasFailed: true });
  act(() => last().retry());
  await answer('B1');
  act(() => last().loadMore());
  await answer('B2');
  expect(last().rows).toEqual(['B1', 'B2']);
});

test('tabs that share a list keep their rows, and load anew together', async () => {
  const { ask, answer } = slowService();
  let version = 1;
  const request = jest.fn(ask);
  const { last, update } = runHook(
    (key: string) =>
      useInfinityList(async () => [await request(key + version)], { key, keyOf: (row) => row, keepsEarlier: true }),
    'A' as string,
  );
  await answer('A1');
  update('B');
  await answer('B1');
  update('A');
  expect(last()).toMatchObject({ rows: ['A1'], isLoading: false });
  expect(request).toHaveBeenCalledTimes(2);
  version = 2;
  act(() => last().reloadAll());
  await answer('B2');
  update('B');
  expect(last()).toMatchObject({ rows: ['B2'], isLoading: false });
});

test('a record belongs to its key, and outlasts a failed reload', async () => {
  const { ask, answer, fail } = slowService();
  const { last, update } = runHook((key: string) => useRequest(() => ask(key), { key }), 'A' as string);
  update('B');
  await answer('A');
  expect(last()).toMatchObject({ value: undefined, isLoading: true });
  await answer('B');
  act(() => void last().reload());
  await fail('B');
  expect(last()).toMatchObject({ value: 'B', isLoading: false, hasFailed: true });
});

test.each([
  ['record', (ask: () => Promise<number[]>) => useRequest(ask)],
  ['record with `initData`', (ask: () => Promise<number[]>) => useRequest(ask, { initData: [] })],
  ['list', (ask: () => Promise<number[]>) => useInfinityList(ask, { keyOf: String })],
])('a %s on show is loaded again without errors, unless the user has pulled', async (_, useIt) => {
  const tells: boolean[] = [];
  async function request() {
    tells.push(mayTell());
    return [1];
  }
  const { last } = runHook(() => useIt(request), undefined);
  await act(async () => {});
  await act(async () => void last().reload());
  await act(async () => void last().refresh());
  expect(tells).toEqual([true, false, true]);
});

test('a request waits until it may load; a failed one is sent again, quietly, on another network', async () => {
  const tells: boolean[] = [];
  async function fail() {
    tells.push(mayTell());
    throw new Error('offline');
  }
  const { last, update } = runHook((enabled: boolean) => useRequest(fail, { enabled }), false as boolean);
  expect(last().isLoading).toBe(false);
  const steps = [
    { network: 'wifi', enabled: false, told: [] },
    { network: 'unknown', enabled: true, told: [] },
    { network: 'wifi', enabled: true, told: [true] },
    { network: 'none', enabled: true, told: [true] },
    { network: 'cellular', enabled: true, told: [true, false] },
  ];
  for (const { network, enabled, told } of steps) {
    mockNetwork = network;
    update(enabled);
    await act(async () => {});
    expect(tells).toEqual(told);
  }
});

test('a press that needs the record sends no request of its own, but waits for the newest answer', async () => {
  const { ask, answer } = slowService();
  let sent = 0;
  const { last } = runHook(() => useRequest(() => ask(`request ${++sent}`)), undefined);
  const loaded = last().load();
  act(() => void last().reload());
  await answer('request 1');
  await answer('request 2');
  expect(await loaded).toBe('request 2');
  expect(sent).toBe(2);
});

test('a press that sends the request does not fail with it when a newer one succeeds', async () => {
  const { ask, answer, fail } = slowService();
  let sent = 0;
  const { load, reload } = createLoader(() => ask(`request ${++sent}`));
  const loaded = load();
  void reload();
  await fail('request 1');
  await answer('request 2');
  expect(await loaded).toBe('request 2');
});

test('the parts of a page show together; a reload hides none, and one that never answers is not waited for', async () => {
  jest.useFakeTimers();
  const { ask, answer } = slowService();
  const openPage = () =>
    runHook(() => {
      const upper = useRequest(() => ask('upper'));
      const lower = useRequest(() => ask('lower'));
      return { upper, hasArrived: useHaveArrived([upper, lower]) };
    }, undefined);

  const { last } = openPage();
  await answer('lower');
  expect(last().hasArrived).toBe(false);
  await answer('upper');
  expect(last().hasArrived).toBe(true);
  act(() => void last().upper.reload());
  expect(last().hasArrived).toBe(true);

  const silent = openPage();
  await answer('upper');
  expect(silent.last().hasArrived).toBe(false);
  act(() => void jest.runAllTimers());
  expect(silent.last().hasArrived).toBe(true);
  jest.useRealTimers();
});
