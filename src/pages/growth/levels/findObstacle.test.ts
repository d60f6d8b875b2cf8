import { findObstacle } from './findObstacle';

test.each([
  [3, 2, 'K1', undefined],
  [4, 2, 'K1', 'order'],
  [3, 2, '', 'inviter'],
  [5, 2, undefined, 'order'],
])('level %p for a user of level %p with the inviter %p: %p', (level, userLevel, inviterCode, obstacle) => {
  expect(findObstacle(level, userLevel, inviterCode)).toBe(obstacle);
});
