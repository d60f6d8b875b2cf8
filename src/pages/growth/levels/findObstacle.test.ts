import { findObstacle } from './findObstacle';

const purchase = { level: 3, userLevel: 2, fee: 60000, gold: 60000, inviterCode: 'K1' };

test.each([
  [{}, undefined],
  [{ gold: 59999 }, 'gold'],
  [{ level: 4 }, 'order'],
  [{ level: 4, gold: 0 }, 'gold'],
  [{ inviterCode: '' }, 'inviter'],
  [{ inviterCode: undefined, level: 5 }, 'order'],
])('what keeps a user from a level with %j: %p', (change, obstacle) => {
  expect(findObstacle({ ...purchase, ...change })).toBe(obstacle);
});
