import { isNewerVersion } from './compareVersion';

jest.mock('#/store/store', () => ({}));

test.each([
  ['3.10.0', '3.2', true],
  ['1.9.0', '1.10.0', false],
  ['3.2.0', '3.2', false],
  ['3.2.1', '3.2', true],
  ['v2', '1.9.9 (build 7)', true],
  ['', '1.0.0', false],
  [undefined, '1.0.0', false],
])('%s is newer than %s: %s', (version, installed, expected) => {
  expect(isNewerVersion(version, installed)).toBe(expected);
});
