import dayjs from 'dayjs';
import type { DataCenterDay } from '#/net/contract/creator';
import { fansTrends, labelsOf, linesOf, netFansOf, sexesOf, sharesOf } from './figures';

const daysFrom = (start: string, count: number) =>
  Array.from(
    { length: count },
    (_, index) => ({ Day: dayjs(start).add(index, 'day').format('YYYYMMDD') }) as DataCenterDay,
  );

test.each([
  ['no day', '2026-05-01', 0, {}],
  ['a week', '2026-05-01', 7, { 1: '05/01', 2: '05/02', 3: '05/03', 4: '05/04', 5: '05/05', 6: '05/06', 7: '05/07' }],
  ['two days over New Year', '2026-12-31', 2, { 1: '2026/12/31', 2: '2027/01/01' }],
  ['a week over New Year', '2026-12-28', 7, { 2: '12/29', 4: '12/31', 6: '01/02' }],
  [
    'a month',
    '2026-05-01',
    30,
    { 4: '05/04', 8: '05/08', 12: '05/12', 16: '05/16', 20: '05/20', 24: '05/24', 28: '05/28' },
  ],
  ['a month over New Year', '2026-12-20', 30, { 10: '12/29', 20: '01/08', 30: '01/18' }],
])('the labels of %s leave room for each other', (_, start, count, expected) => {
  const labels = labelsOf(daysFrom(start, count)).map((label, index) => [index + 1, label]);
  expect(Object.fromEntries(labels.filter(([, label]) => label))).toEqual(expected);
  expect(labels).toHaveLength(count);
});

test('shares stand in order and are rounded to two decimals, halves upwards', () => {
  const textsOf = (day: Partial<DataCenterDay>) =>
    sharesOf(sexesOf([day as DataCenterDay])).map(({ name, percent }) => `${percent}% ${name}`);
  expect(textsOf({ ManCount: 1, WomanCount: 2 })).toEqual(['66.67% 女性', '33.33% 男性', '0.00% 保密']);
  expect(textsOf({ ManCount: 201, WomanCount: 19_799 })).toContain('1.01% 男性');
});

test('selected trends keep their order; without any, the chart has a flat line', () => {
  const day = { AddFansCount: 5, ReduceFansCount: 7, AllFansCount: 90 } as DataCenterDay;
  expect(linesOf([day, day], fansTrends, []).map(({ data }) => data)).toEqual([[0, 0]]);
  expect(linesOf([day], fansTrends, [2, 1]).map(({ data }) => data)).toEqual([[-2], [90]]);
});

test('the net number of fans is unknown if one of its parts is', () => {
  expect([netFansOf({ AddFansCount: 5 }), netFansOf({ ReduceFansCount: 5 })]).toEqual([undefined, undefined]);
});
