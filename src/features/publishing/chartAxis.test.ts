import { axisOf } from './chartAxis';

test.each([
  ['nothing', [], [0, 2, 2]],
  ['small counts', [1, 0, 3], [0, 3, 3]],
  ['counts in the hundreds', [690, 120], [0, 800, 4]],
  ['losses alone', [-100, -3], [-100, 0, 2]],
  ['a large loss beside small gains', [-3000, 12], [-3000, 1000, 4]],
  ['gains and losses', [700, -650], [-1000, 1000, 4]],
  ['millions', [2_345_678], [0, 3_000_000, 3]],
])('the axis of %s', (_, values, [bottom, top, segments]) => {
  expect(axisOf(values)).toEqual({ bottom, top, segments });
});
