import { buildConfig } from '#/config/buildConfig';
import { setLiveTaskCacheStatus } from '#/features/tasks';
import { getADById, postADStat } from '#/net/endpoints/system';
import { handleUserBehavior, postBHVStat } from '#/net/endpoints/tasks';
import { decipher } from '#/utils/files/aes';
import { notices } from '#/utils/notices';
import { reportADInfo, reportVideoADInfo } from './advertReports';
import { BHVStat, getBrowseDuration, onUserBehavior } from './behaviour';

jest.mock('#/net/endpoints/system', () => ({
  getADById: jest.fn(async () => ({})),
  postADStat: jest.fn(async () => ({})),
}));
jest.mock('#/net/endpoints/tasks', () => ({
  handleUserBehavior: jest.fn(),
  postBHVStat: jest.fn(),
}));
jest.mock('#/features/tasks/liveTask', () => ({ setLiveTaskCacheStatus: jest.fn() }));

afterEach(() => jest.clearAllMocks());

test('a report is signed with its fields, and its points count if the answer is a success', async () => {
  const score = jest.fn();
  const fail = jest.fn();
  const send = jest.mocked(postBHVStat);
  send.mockResolvedValueOnce({ Code: 1000, GetScore: 5 }).mockResolvedValueOnce({ GetScore: 5 });
  send.mockRejectedValueOnce({ Code: 1002 });
  BHVStat(7, 'share', 'news', score, fail);
  BHVStat(7, 'browse', undefined, score, fail);
  BHVStat(7, 'like', 'news', score, fail);
  await new Promise(process.nextTick);

  const signed = send.mock.calls.map(([{ body }]) => decipher(body.Code, buildConfig.AES_KEY));
  expect(signed).toEqual([
    '{"ItemID":7,"BhvType":"share","ItemType":"news"}',
    '{"ItemID":7,"BhvType":"browse"}',
    '{"ItemID":7,"BhvType":"like","ItemType":"news"}',
  ]);
  expect(score.mock.calls).toEqual([[5], [0]]);
  expect(fail).toHaveBeenCalledWith({ Code: 1002 });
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
  expect(jest.mocked(setLiveTaskCacheStatus).mock.calls).toEqual([[false], [false]]);
});

test('adverts count only when there is something to count', () => {
  reportADInfo(0);
  reportVideoADInfo(3, 0);
  expect(getADById).not.toHaveBeenCalled();
  expect(postADStat).not.toHaveBeenCalled();
  reportVideoADInfo(3, 12.8);
  reportADInfo(3);
  expect(postADStat).toHaveBeenCalledWith({ body: { ID: 3, Type: 1, Data: 12 }, showError: false });
  expect(getADById).toHaveBeenCalledWith({ query: { ID: 3 }, showError: false });
});

test('viewing is reported every 30 seconds for news and videos, otherwise every 15', () => {
  expect(['microVideo', 'news', 'video'].map(getBrowseDuration)).toEqual([30, 30, 30]);
  expect(['microNews', undefined].map(getBrowseDuration)).toEqual([15, 15]);
});
