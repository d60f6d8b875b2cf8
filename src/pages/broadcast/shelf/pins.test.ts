import { pinsAfterPress } from './pins';

const A = 501;
const B = 502;
const C = 503;
const pinned = (sitemId: number) => ({ sitemId, cancel: 0 });
const FREE = { cancel: 1 };

test.each([
  [[], A, pinned(A), FREE],
  [[A], B, pinned(A), pinned(B)],
  [[A, B], C, pinned(B), pinned(C)],
  [[A, B], A, pinned(B), FREE],
  [[A], A, FREE, FREE],
])('with %j pinned, a press on %d pins or unpins it', (pinnedIds, id, current, next) => {
  expect(pinsAfterPress(pinnedIds, id)).toEqual({ current, next });
});
