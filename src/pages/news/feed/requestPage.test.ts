import { getCorissa, getRecommendItems, postLive } from '#/net/endpoints/items';
import { getADInfo } from '#/net/endpoints/system';
import { pause } from '#/platform/pause';
import { requestPage } from './requestPage';

jest.mock('#/net/endpoints/items', () => ({
  getCorissa: jest.fn(),
  getRecommendItems: jest.fn(),
  postLive: jest.fn(),
}));
jest.mock('#/net/endpoints/system', () => ({ getADInfo: jest.fn() }));
jest.useFakeTimers();

test('on a slow line, the news wait for their blocks, but not for one that never comes', async () => {
  const after = async (milliseconds: number, answer: object) => {
    await pause(milliseconds);
    return { Code: 1000, ...answer };
  };
  jest.mocked(getRecommendItems).mockImplementation(() => after(4000, { List: [{ ID: 1 }] }));
  jest.mocked(postLive).mockImplementation(() => after(5000, { LiveRoomList: [{ ID: 2 }] }));
  jest.mocked(getCorissa).mockReturnValue(new Promise(() => {}));
  jest.mocked(getADInfo).mockRejectedValue(new Error('The line has dropped'));

  const page = requestPage({ ID: 2, Name: '', CategoryType: 1, CategoryKind: 4 }, 2, true);
  await jest.advanceTimersByTimeAsync(7000);
  const entries = [{ isGiftLive: true }, { ID: 1 }, { isMicroVideo: true }];
  expect(await page).toMatchObject({ entries, isEnd: true });
});
