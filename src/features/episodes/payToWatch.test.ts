import { apiClient } from '#/net/apiClient';
import { connectNotices, notices } from '#/utils/notices';
import { getMicroVideoPlayUri, handleChargePayment } from './payToWatch';

jest.mock('#/net/apiClient', () => ({ apiClient: { post: jest.fn() } }));

test('before a video that costs money, the user is asked to pay', async () => {
  const questions: unknown[] = [];
  const alert: typeof notices.alert = (_, message, [, agree] = []) => {
    questions.push([message, agree?.text]);
    agree?.onPress?.();
  };
  connectNotices({ ...notices, alert });
  expect(await handleChargePayment()).toBe(true);
  expect(questions).toEqual([['當前視頻需要付費後才能觀看', '立即支付']]);
});

test('the address of a short video is requested with its ID as the `ItemId`', async () => {
  const post = jest.mocked(apiClient.post).mockResolvedValue({ Code: 1000, Data: { Content: 'a.mp4' } });
  expect(await getMicroVideoPlayUri({ VideoID: 1 })).toBe('a.mp4');
  expect(post.mock.lastCall?.slice(0, 2)).toEqual(['/Item/ItemHandler/GetVideoPlayURL', { body: { ItemId: 1 } }]);
});
