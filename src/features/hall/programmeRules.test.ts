import type { Permission } from '#/net/contract/hall';
import { episodesText, qualityText, watchedText } from './programmeRules';

test.each<[number, Permission, number, number, string | undefined, string | undefined]>([
  [2, 1, 8, 24, '高清', '更新至8集'],
  [2, 2, 0, 24, undefined, '更新至24集'],
  [2, 4, 1, 1, '高清', undefined],
  [5, 4, 13, 13, '超清', '共13集全'],
  [28, 1, 2, 2, undefined, '更新至2集'],
])(
  'a card of classify %i, permission %i and %i of %i episodes says %s and %s',
  (ID, Permission, CurNum, TotalNum, quality, episodes) => {
    const card = { Classify: { ID, Name: '' }, Permission, CurNum, TotalNum };
    expect([qualityText(card), episodesText(card)]).toEqual([quality, episodes]);
  },
);

test.each([
  [30, 3000, '已看1%'],
  [10, 3000, '觀看不足1%'],
  [4000, 3000, '已看100%'],
  [30, 0, '觀看不足1%'],
])('%i of %i seconds: %s', (PlayTime, Duration, text) => {
  expect(watchedText({ PlayTime, Video: { Duration } })).toBe(text);
});
