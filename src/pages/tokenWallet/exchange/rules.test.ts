import { faultOf, getCurrentRatio } from './rules';

test.each([
  ['199.99', '最低兌換不能低於200積分'],
  ['', '最低兌換不能低於200積分'],
  ['2e3', '最低兌換不能低於200積分'],
  ['200', undefined],
  ['512.3', undefined],
  ['512.301', '兌換數量大於可用積分'],
])('%p points of 512.3: %p', (points, fault) => {
  expect(faultOf(points, 51230)).toBe(fault);
});

test.each([
  [0, '1:1', 1],
  [33, '67:100', 0.67],
  [30, '7:10', 0.7],
  [0.6, '99:100', 0.994],
  [100, '0:1', 0],
  [undefined, '1:1', 1],
])('a level that keeps %p percent gives %p', (IntegralExchangeRatio, ratio, value) => {
  expect(getCurrentRatio({ IntegralExchangeRatio })).toEqual({ ratio, value });
});
