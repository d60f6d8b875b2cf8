import { phoneAreaCode } from './callingCodes';
import { i18n, type TextKey } from './i18n';
import { languagePacks } from './languagePacks';

test('every calling code has a region name', () => {
  expect(phoneAreaCode).toHaveLength(190);
  expect(phoneAreaCode.filter((code) => i18n(code) === code)).toEqual([]);
  expect([phoneAreaCode[0], i18n('852'), i18n('122222')]).toEqual(['86', '香港（中國）', '美國']);
});

test('the English pack lacks two texts, the variant pack changes four', () => {
  const { eng, chi_tra_variant } = languagePacks;
  const keys = Object.keys(chi_tra_variant);
  // Also counts texts that no screen uses yet, which the compiler would not miss.
  expect(keys).toHaveLength(360);
  expect(keys.filter((key) => !(key in eng))).toEqual(['lookFrom', 'foryou']);
  expect(Object.keys(eng).filter((key) => !(key in chi_tra_variant))).toEqual([]);
  expect(keys.filter((key) => chi_tra_variant[key] !== i18n(key as TextKey))).toHaveLength(4);
});
