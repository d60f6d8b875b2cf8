import { toHttps } from './toHttps';

jest.mock('#/config/buildConfig', () => ({ servicesOrigin: 'https://services.example' }));

test('a release loads what the services name with http by https, and leaves all else', () => {
  const addresses = ['HTTP://cdn/a.png', 'https://cdn/http:', 'file:///a', 'data:,http:'];
  expect(addresses.map(toHttps)).toEqual(['https://cdn/a.png', ...addresses.slice(1)]);
});
