import { apiClient } from '#/net/apiClient';
import { handleGoldCoinConsumption } from './payToWatch';

jest.mock('#/net/apiClient', () => ({ apiClient: { post: jest.fn(async () => ({ Code: 1000 })) } }));

test('two quick presses buy an episode once, and keep no other from being bought', async () => {
  const outcomes = await Promise.all([7, 7, 8].map((VideoID) => handleGoldCoinConsumption({ VideoID })));
  expect(outcomes.map(({ status }) => status)).toEqual(['paid', 'paid', 'paid']);
  expect(jest.mocked(apiClient.post).mock.calls.map(([, options]) => options?.body)).toEqual([
    { Kind: 12, Channel: 'balance', VideoID: 7 },
    { Kind: 12, Channel: 'balance', VideoID: 8 },
  ]);
});
