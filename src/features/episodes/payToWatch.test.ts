import { apiClient } from '#/net/apiClient';
import { connectNotices, notices } from '#/utils/notices';
import { getMicroVideoPlayUri, handleChargePayment } from './payToWatch';

jest.mock('#/net/apiClient', () => ({ apiClient: { post: jest.fn() } }));

test('whoever opens a video for money is asked whether to pay', async () => {
  const alert: typeof notices.alert = (_, message, actions) => {
    expect([message, actions?.at(-1)?.text]).toEqual(['當前視頻需要付費後才能觀看', '立即支付']);
    actions?.at(-1)?.onPress?.();
  };
  connectNotices({ ...notices, alert });
  expect(await handleChargePayment()).toBe(true);
});

test('the address of a short video is asked for by its item', async () => {
  const post = jest.mocked(apiClient.post).mockResolvedValue({ Code: 1000, Data: { Content: 'a.mp4' } });
  expect(await getMicroVideoPlayUri({ VideoID: 1 })).toBe('a.mp4');
  expect(post.mock.lastCall?.slice(0, 2)).toEqual(['/Item/ItemHandler/GetVideoPlayURL', { body: { ItemId: 1 } }]);
});
