import { decipher } from '#/utils/files/aes';
import { readPieces } from './readPieces';

const KEY = 'private-key-0001';
const MEBIBYTE = 1024 ** 2;
/** Length of a full piece in characters, and the number of bytes that Base64 writes with them. */
const PIECE = 9216;
const PIECE_BYTES = (PIECE / 4) * 3;
/** The part that is read begins and ends inside the file. */
const START = 10;

test.each([
  ['an empty file', 0, '', 1],
  ['an empty file', 0, KEY, 1],
  ['one byte', 1, KEY, 1],
  ['two full pieces', 2 * PIECE_BYTES, '', 2],
  ['a byte more', 2 * PIECE_BYTES + 1, '', 3],
  ['several blocks', MEBIBYTE, '', Math.ceil(MEBIBYTE / PIECE_BYTES)],
  ['several blocks', MEBIBYTE, KEY, Math.ceil(MEBIBYTE / PIECE_BYTES)],
])('%s (%i bytes) with the key "%s" is sent in %i pieces', async (_, size, key, count) => {
  const file = Uint8Array.from({ length: START + size + 10 }, (_byte, index) => index * 7);
  const source = { size: file.length, read: async (from: number, to: number) => file.slice(from, to) };
  const pieces = [];
  for await (const piece of readPieces(source, START, START + size, key)) pieces.push(piece);

  expect(pieces.map(({ isLast }) => isLast)).toEqual([...Array<boolean>(count - 1).fill(false), true]);
  expect(pieces.slice(0, -1).every(({ data }) => data.length === PIECE)).toBe(true);
  const text = pieces.map(({ data }) => data).join('');
  const [head = '', rest = ''] = text.split('+szaoka+');
  const base64 = key ? decipher(head, key) + rest : text;
  expect(base64).toBe(Buffer.from(file.subarray(START, START + size)).toString('base64'));
});
