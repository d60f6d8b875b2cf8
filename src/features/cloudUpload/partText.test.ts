import { encrypt_with_aes } from '#/utils/files/aes';
import { createPartCutter } from './partText';

const KEY = 'private-key-0001';
const seal = (text: string) => `${encrypt_with_aes(text.slice(0, 10), KEY)}+szaoka+${text.slice(10)}`;
const text = (length: number) => 'abcdefgh'.repeat(length / 8);

test.each([
  ['an empty file', '', [''], '', ['']],
  ['an empty file', KEY, [''], '', ['+szaoka+']],
  ['one byte', KEY, ['AA=='], seal('AA=='), undefined],
  ['two full pieces', '', [text(9216), text(9216)], text(18432), [text(9216), text(9216)]],
  ['texts that end amid a piece', KEY, [text(12000), text(800), text(8)], seal(text(12808)), undefined],
])('%s with the key "%s"', (_, key, given, whole, expected) => {
  const cut = createPartCutter(key);
  const pieces = given.flatMap((base64, at) => cut(base64, at === given.length - 1));
  if (expected) expect(pieces).toEqual(expected);
  else expect(pieces.join('')).toBe(whole);
  expect(pieces.slice(0, -1).every(({ length }) => length === 9216)).toBe(true);
});
