import { runningTurn } from './playbill';

const day = [
  { ID: 1, Name: '早晨', Time: '06:00:00' },
  { ID: 2, Name: '傍晚', Time: '18:30:00' },
  { ID: 3, Name: '待定', Time: '' },
  { ID: 4, Name: '晚間', Time: '20:00:00' },
];

test.each([
  ['0500', undefined],
  ['0601', '早晨'],
  ['2000', '傍晚'],
  ['2001', '晚間'],
  ['2359', '晚間'],
])('the last programme that began before %s is %s', (clock, name) => {
  expect(runningTurn(day, clock)?.Name).toBe(name);
});
