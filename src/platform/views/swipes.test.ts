import { createWheelSteps, stepOfDrag } from './swipes';

test.each([
  ['a slow short drag springs back', 100, 0.1, 0],
  ['a slow long drag turns the page', 200, 0, 1],
  ['a flick turns the page', -40, -1, -1],
  ['a twitch turns no page', 15, 2, 0],
  ['a drag that is flung back turns no page', 300, -1, 0],
  ['a drag over several pages turns one', 2400, 5, 1],
])('%s', (_, distance, speed, step) => {
  expect(stepOfDrag(distance, speed, 800)).toBe(step);
});

test('a wheel turns one page however long it rolls, and the next after a rest', () => {
  const stepOf = createWheelSteps();
  const roll = (delta: number, from: number) =>
    Array.from({ length: 60 }, (_, index) => stepOf(delta, from + index * 16)).filter(Boolean);
  expect([roll(8, 0), roll(120, 2000), roll(-120, 4000), roll(0.2, 6000)]).toEqual([[1], [1], [-1], []]);
});
