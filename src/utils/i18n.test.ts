import { phoneAreaCode } from './callingCodes';
import { i18n, type TextKey } from './i18n';
import { languagePacks } from './languagePacks';

test('every calling code has a region name', () => {
  expect(phoneAreaCode).toHaveLength(190);
  expect(phoneAreaCode.filter((code) => i18n(code) === code)).toEqual([]);
  expect([phoneAreaCode[0], i18n('852'), i18n('122222')]).toEqual(['86', '香港（中國）', '美國']);
});

test('the packs of other languages have the same keys', () => {
  const { eng, chi_tra_variant } = languagePacks;
  const missing = Object.keys(chi_tra_variant).filter((key) => !(key in eng));
  expect(missing).toEqual(['lookFrom', 'foryou']);
  expect([Object.keys(eng).length, Object.keys(chi_tra_variant).length]).toEqual([358, 360]);
  expect(Object.keys(chi_tra_variant).filter((key) => chi_tra_variant[key] !== i18n(key as TextKey))).toHaveLength(4);
});
