import { findObstacle } from './findObstacle';

const purchase = { level: 3, userLevel: 2, inviterCode: 'K1' };

test.each([
  [{}, undefined],
  [{ level: 4 }, 'order'],
  [{ inviterCode: '' }, 'inviter'],
  [{ inviterCode: undefined, level: 5 }, 'order'],
])('what keeps a user from a level with %j: %p', (change, obstacle) => {
  expect(findObstacle({ ...purchase, ...change })).toBe(obstacle);
});
