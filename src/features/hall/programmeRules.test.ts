import { PERMISSION } from '#/features/episodes';
import { episodesText, qualityText, SHORT_PLAYS, watchedText } from './programmeRules';

const { free, vip, coins } = PERMISSION;

test.each([
  ['a running series', 2, free, 8, 24, '高清', '更新至8集'],
  ['a series for VIPs, without a number of released episodes', 2, vip, 0, 24, undefined, '更新至24集'],
  ['a series of a single episode', 2, coins, 1, 1, '高清', undefined],
  ['an anime for gold coins', 5, coins, 13, 13, '超清', '共13集全'],
  ['a programme of category 20', 20, free, 2, 2, undefined, '更新至2集'],
  ['a short play', SHORT_PLAYS, free, 2, 2, undefined, '更新至2集'],
  ['a programme of category 28', 28, free, 2, 2, undefined, '更新至2集'],
])('the card of %s', (_, ID, Permission, CurNum, TotalNum, quality, episodes) => {
  const card = { Classify: { ID, Name: '' }, Permission, CurNum, TotalNum };
  expect([qualityText(card), episodesText(card)]).toEqual([quality, episodes]);
});

test.each([
  [20, 3000, '已看1%'],
  [30, 3000, '已看1%'],
  [10, 3000, '觀看不足1%'],
  [4000, 3000, '已看100%'],
  [30, 0, '觀看不足1%'],
])('%i seconds watched of %i: %s', (PlayTime, Duration, text) => {
  expect(watchedText({ PlayTime, Video: { Duration } })).toBe(text);
});
