import { getTaskReward } from '#/net/endpoints/tasks';
import { RequestError } from '#/net/RequestError';
import { session } from '#/net/session';
import { cleanLiveTaskCacheStatus, getLiveTaskCacheStatus, setLiveTaskStatus } from './liveTask';

jest.mock('#/net/endpoints/tasks', () => ({ getTaskReward: jest.fn() }));

type Answer = Awaited<ReturnType<typeof getTaskReward>>;

const watched = (WatchLive: number, WatchLiveTotal: number) => ({ DailyTaskReward: { WatchLive, WatchLiveTotal } });

test.each([
  [{ Code: 1000, Data: watched(1, 3) }, true],
  [{ Code: 1000, Data: watched(3, 3) }, false],
  [{ Code: 1000, Data: watched(4, 3) }, false],
  [{ Code: 1000, Data: {} }, false],
  [{ Code: 1000 }, false],
  [{ Data: watched(1, 3) }, false],
])('the task state %j is open: %p', async (answer, isOpen) => {
  jest.mocked(getTaskReward).mockResolvedValueOnce(answer as Answer);
  await setLiveTaskStatus();
  expect(await getLiveTaskCacheStatus()).toBe(isOpen);
});

const open = { Code: 1000, Data: watched(0, 1) } as Answer;

test('a state whose answer is lost is asked for again', async () => {
  jest.useFakeTimers();
  jest.mocked(getTaskReward).mockRejectedValueOnce(new RequestError('no answer')).mockResolvedValueOnce(open);
  void setLiveTaskStatus();
  await jest.runAllTimersAsync();
  expect(await getLiveTaskCacheStatus()).toBe(true);
});

test('a failure that comes after the next user has signed in does not close their task', async () => {
  jest.mocked(getTaskReward).mockResolvedValueOnce(open);
  await setLiveTaskStatus();
  jest.mocked(getTaskReward).mockImplementationOnce(async () => {
    session.getToken = () => 'of the next user';
    throw new Error('the login has ended');
  });
  await setLiveTaskStatus();
  expect(await getLiveTaskCacheStatus()).toBe(true);
});

test('a deleted state counts as completed', async () => {
  jest.mocked(getTaskReward).mockResolvedValueOnce(open);
  await setLiveTaskStatus();
  await cleanLiveTaskCacheStatus();
  expect(await getLiveTaskCacheStatus()).toBe(false);
});
