import { toBase64 } from '#/platform/files/base64';
import type { FileSource } from '#/platform/files/files';
import { encryptHead } from '#/utils/files/cloudParts';

/** Maximum number of characters in one message to the hidden page that uploads the file. */
const PIECE = 9216;

/** Number of bytes read at once. A multiple of 3, so that the Base64 texts of all blocks can be joined. */
const BLOCK = 27 * 8192;

/** Reads the bytes from `start` to `end` as Base64, in pieces for that page. With a key the beginning is encrypted. */
export async function* readPieces({ read }: FileSource, start: number, end: number, key: string) {
  let text = '';
  let from = start;
  // An empty file, too, has an encrypted beginning to send.
  do {
    const to = Math.min(from + BLOCK, end);
    const bytes = await read(from, to);
    if (bytes.length !== to - from) throw new Error('The file has changed');
    const base64 = toBase64(bytes);
    text += from === start ? encryptHead(base64, key) : base64;
    // A single full piece is kept, as it may be the last.
    while (text.length > PIECE) {
      yield { data: text.slice(0, PIECE), isLast: false };
      text = text.slice(PIECE);
    }
    from = to;
  } while (from < end);
  yield { data: text, isLast: true };
}
