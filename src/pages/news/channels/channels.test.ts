import { appStorage } from '#/store/appStorage';
import { newsTabFlags } from '#/utils/app/newsTabFlags';
import { NEWS_LIST_STORAGE } from '#/utils/constants';
import { keepFirstPage } from './firstPages';
import { takeRequestedChannel } from './requestedChannel';

jest.mock('#/store/appStorage', () => {
  let stored = 'no JSON';
  return {
    appStorage: {
      getItem: async () => stored,
      setItem: async (_: string, value: object) => void (stored = JSON.stringify(value)),
    },
  };
});

test('first pages stored at once replace only older ones of the same channel', async () => {
  const pages = [3, 1, 3].map((ID, index) => ({ ID, list: [{ at: index }] }));
  await Promise.all(pages.map(keepFirstPage));
  expect(JSON.parse((await appStorage.getItem(NEWS_LIST_STORAGE))!)).toEqual([pages[2], pages[1]]);
});

test('each visit follows one flag, and resets it even when its channel is missing', () => {
  const channels = [
    { ID: 4, Name: '', CategoryType: 1, CategoryKind: 2 },
    { ID: 6, Name: '', CategoryType: 3, CategoryKind: 1 },
    { ID: 7, Name: '', CategoryType: 3, CategoryKind: 0 },
  ];
  Object.assign(newsTabFlags, { VendoraMoreLive: true, CreateNewsImages: true, CreateNewsVideo: true });
  expect([1, 2, 3, 4].map(() => takeRequestedChannel(channels)?.ID)).toEqual([7, undefined, 4, undefined]);
});
