import type { NetworkDiskFile } from '#/net/contract/cloud';
import { decipher, encipher } from '../cipher';
import type { User, World } from '../world';
import { PRIVATE, SHARED } from './drive';

/** The size of a file's parts in bytes; small, so that the sample files have several. */
const PART = 12_000;
/** Only this many characters at the beginning of a part are encrypted. `MARK` separates them from the others. */
const HEAD_LENGTH = 10;
const MARK = '+szaoka+';

const secretOf = ({ cloudKeys }: User, encodeType: number) =>
  encodeType === PRIVATE ? cloudKeys.private : encodeType === SHARED ? cloudKeys.share : undefined;

/** Encodes a part of a file as Base64. With a key, its beginning is encrypted. */
function encodePart(bytes: Buffer, secret?: string) {
  const text = bytes.toString('base64');
  return secret ? encipher(text.slice(0, HEAD_LENGTH), secret) + MARK + text.slice(HEAD_LENGTH) : text;
}

function decodePart(part: string, secret?: string) {
  const [head = '', rest] = part.split(MARK);
  return Buffer.from(rest === undefined ? part : decipher(head, secret) + rest, 'base64');
}

/** Stores a file in parts and returns their addresses. Their content is generated whenever it is read. */
export function storeParts(
  { objects, url }: World,
  owner: User,
  { ID, Size, EncodeType }: Pick<NetworkDiskFile, 'ID' | 'Size' | 'EncodeType'>,
  read: () => Buffer,
) {
  const secret = secretOf(owner, EncodeType);
  return Array.from({ length: Math.max(1, Math.ceil(Size / PART)) }, (_, index) => {
    const key = `cloud/${ID}.${index}`;
    objects.set(key, {
      type: 'text/plain',
      get content() {
        return Buffer.from(encodePart(read().subarray(index * PART, (index + 1) * PART), secret));
      },
    });
    return `${url}/cos/${key}`;
  }).join(',');
}

/** Joins a file's parts to the original content; undefined if one is missing. */
export function readFile({ objects }: World, owner: User, { SignURL, EncodeType }: NetworkDiskFile) {
  const secret = secretOf(owner, EncodeType);
  const parts = SignURL.split(',').map((address) => {
    // The address of a sample file has /cos before the key, that of an uploaded one only the key.
    const key = new URL(address).pathname.replace(/^\/(cos\/)?/, '');
    return objects.get(key)?.content.toString();
  });
  if (parts.includes(undefined)) return undefined;
  return Buffer.concat(parts.map((part) => decodePart(part!, secret)));
}
