import { buildConfig } from '#/config/buildConfig';
import { isPayPage } from './payPage';

test.each([
  ['https://shop.kestro.example/paypal?paypalId=7', true],
  ['http://SHOP.kestro.example./x/..//%70ayPal/#a', true],
  ['/paypal', true],
  ['https://shop.kestro.example/paypal/payment_success', false],
  ['https://other.example/paypal', false],
  ['https://shop.kestro.example/activity/1?next=/paypal', false],
  ['https://', false],
])('%s leads to a bill: %s', (address, expected) => {
  buildConfig.H5_PREFIX = 'https://shop.kestro.example';
  expect(isPayPage(address)).toBe(expected);
});
