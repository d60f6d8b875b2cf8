import { buildConfig } from '#/config/buildConfig';
import { setLiveTaskCacheStatus } from '#/features/tasks';
import { handleUserBehavior, postBHVStat } from '#/net/endpoints/tasks';
import { decipher } from '#/utils/files/aes';
import { notices } from '#/utils/notices';
import { BHVStat, getBrowseDuration, onUserBehavior } from './behaviour';

jest.mock('#/net/endpoints/tasks', () => ({
  handleUserBehavior: jest.fn(),
  postBHVStat: jest.fn(),
}));
jest.mock('#/features/tasks/liveTask', () => ({ setLiveTaskCacheStatus: jest.fn() }));

afterEach(() => jest.clearAllMocks());

test('a report is signed with its fields', () => {
  const send = jest.mocked(postBHVStat).mockResolvedValue({});
  BHVStat(7, 'share', 'news');
  BHVStat(7, 'browse');
  const signed = send.mock.calls.map(([{ body }]) => decipher(body.Code, buildConfig.AES_KEY));
  expect(signed).toEqual(['{"ItemID":7,"BhvType":"share","ItemType":"news"}', '{"ItemID":7,"BhvType":"browse"}']);
});

test('the points of a report count if its answer is a success', async () => {
  const report = (answer: Promise<{ Code?: number; GetScore: number }>) => {
    jest.mocked(postBHVStat).mockReturnValueOnce(answer);
    return new Promise((resolve, reject) => BHVStat(7, 'share', 'news', resolve, reject));
  };
  expect(await report(Promise.resolve({ Code: 1000, GetScore: 5 }))).toBe(5);
  // An answer without a `Code` is no success.
  expect(await report(Promise.resolve({ GetScore: 5 }))).toBe(0);
  await expect(report(Promise.reject(new Error('lost')))).rejects.toThrow('lost');
});

test('the task of watching live broadcasts is over once its report is accepted', async () => {
  const alert = jest.spyOn(notices, 'alert');
  const navigation = { push: jest.fn() };
  jest.mocked(handleUserBehavior).mockRejectedValueOnce(new Error()).mockResolvedValueOnce({ Code: 1000 });
  await onUserBehavior({ watchLiveDuration: 30, navigation });
  expect(setLiveTaskCacheStatus).not.toHaveBeenCalled();
  await onUserBehavior({ watchLiveDuration: 30, navigation });
  expect(setLiveTaskCacheStatus).toHaveBeenCalledWith(false);
  expect(alert.mock.calls[0]?.[1]).toBe('今日已完成观看直播30分钟任务');
  alert.mock.calls[0]?.[2]?.at(-1)?.onPress?.();
  expect(navigation.push).toHaveBeenCalledWith('task');
  // Once more, as the task may have been loaded again meanwhile.
  expect(jest.mocked(setLiveTaskCacheStatus).mock.calls).toEqual([[false], [false]]);
});

test('viewing is reported every 30 seconds for news and videos, otherwise every 15', () => {
  expect(['microVideo', 'news', 'video'].map(getBrowseDuration)).toEqual([30, 30, 30]);
  expect(['microNews', undefined].map(getBrowseDuration)).toEqual([15, 15]);
});
