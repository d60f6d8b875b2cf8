import { toHttps } from './toHttps';

jest.mock('#/config/buildConfig', () => ({ servicesOrigin: 'https://services.example' }));

test('a release upgrades http and ws addresses, and leaves all others unchanged', () => {
  const others = ['https://cdn/http:', 'file:///a', 'data:,http:'];
  const addresses = ['HTTP://cdn/a.png', 'ws://broker/mqtt', ...others];
  expect(addresses.map(toHttps)).toEqual(['https://cdn/a.png', 'wss://broker/mqtt', ...others]);
});
