import { episodesText, qualityText, watchedText } from './programmeRules';

test.each([
  { category: 2, Permission: 1, CurNum: 8, TotalNum: 24, quality: '高清', episodes: '更新至8集' },
  { category: 2, Permission: 2, CurNum: 0, TotalNum: 24, quality: undefined, episodes: '更新至24集' },
  { category: 2, Permission: 4, CurNum: 1, TotalNum: 1, quality: '高清', episodes: undefined },
  { category: 5, Permission: 4, CurNum: 13, TotalNum: 13, quality: '超清', episodes: '共13集全' },
  { category: 20, Permission: 1, CurNum: 2, TotalNum: 2, quality: undefined, episodes: '更新至2集' },
  { category: 27, Permission: 1, CurNum: 2, TotalNum: 2, quality: undefined, episodes: '更新至2集' },
  { category: 28, Permission: 1, CurNum: 2, TotalNum: 2, quality: undefined, episodes: '更新至2集' },
] as const)(
  'category $category, permission $Permission, $CurNum of $TotalNum episodes: $quality, $episodes',
  ({ category, quality, episodes, ...programme }) => {
    const card = { ...programme, Classify: { ID: category, Name: '' } };
    expect([qualityText(card), episodesText(card)]).toEqual([quality, episodes]);
  },
);

test.each([
  [20, 3000, '已看1%'],
  [30, 3000, '已看1%'],
  [10, 3000, '觀看不足1%'],
  [4000, 3000, '已看100%'],
  [30, 0, '觀看不足1%'],
])('%i of %i seconds: %s', (PlayTime, Duration, text) => {
  expect(watchedText({ PlayTime, Video: { Duration } })).toBe(text);
});
