import { phoneAreaCode } from './callingCodes';
import { i18n } from './i18n';

test('every calling code has a region name', () => {
  expect(phoneAreaCode).toHaveLength(190);
  expect(phoneAreaCode.filter((code) => i18n(code) === code)).toEqual([]);
  expect([phoneAreaCode[0], i18n('852'), i18n('122222')]).toEqual(['86', '香港（中國）', '美國']);
});
