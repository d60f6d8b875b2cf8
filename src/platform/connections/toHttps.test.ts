import { toHttps } from './toHttps';

jest.mock('#/config/buildConfig', () => ({ servicesOrigin: 'https://services.example' }));

test('a release loads what the services name with http by https, and leaves all else', () => {
  const addresses = ['HTTP://cdn/a.png', 'ws://broker/mqtt', 'https://cdn/http:', 'file:///a', 'data:,http:'];
  expect(addresses.map(toHttps)).toEqual(['https://cdn/a.png', 'wss://broker/mqtt', ...addresses.slice(2)]);
});
