import { act } from 'react';
import { runHook } from '#/utils/hooks/runHook.testing';
import { useWatchLiveTask } from './useWatchLiveTask';

const mockReport = jest.fn();
const mockNavigation = {};
let mockGiven: { isLogin: boolean; isTaskOpen: boolean; minutes?: string };

jest.mock('#/store/store', () => ({ useAppSelector: () => mockGiven.isLogin }));
jest.mock('#/navigation', () => ({ useStackNavigation: () => mockNavigation }));
jest.mock('#/features/tasks/liveTask', () => ({ getLiveTaskCacheStatus: async () => mockGiven.isTaskOpen }));
jest.mock('#/features/sysConfig/sysConfig', () => ({ getSysConfigValueByKey: () => mockGiven.minutes }));
jest.mock('#/features/behaviour/behaviour', () => ({ onUserBehavior: (report: object) => mockReport(report) }));

beforeEach(() => {
  jest.useFakeTimers();
  mockReport.mockClear();
  mockGiven = { isLogin: true, isTaskOpen: true };
});
afterAll(() => jest.useRealTimers());

const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

test.each([
  [undefined, 3],
  ['0', 3],
  ['5', 5],
])('with the setting %p, %i minutes of watching are reported once, breaks left out', async (setting, minutes) => {
  mockGiven.minutes = setting;
  const { update } = runHook(useWatchLiveTask, true as boolean);
  await pass(minutes * 30);
  update(false);
  await pass(600);
  update(true);
  await pass(minutes * 30 - 1);
  expect(mockReport).not.toHaveBeenCalled();
  await pass(1);
  update(false);
  update(true);
  await pass(600);
  expect(mockReport.mock.calls).toMatchObject([[{ watchLiveDuration: minutes }]]);
});

test.each([{ isLogin: false }, { isTaskOpen: false }])('nothing is counted with %j', async (given) => {
  Object.assign(mockGiven, given);
  runHook(useWatchLiveTask, true);
  await pass(600);
  expect(mockReport).not.toHaveBeenCalled();
});

test('watching that ends before the state of the task is read is not counted', async () => {
  runHook(useWatchLiveTask, true as boolean).update(false);
  await pass(600);
  expect(mockReport).not.toHaveBeenCalled();
});
