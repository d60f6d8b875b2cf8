import { toBase64 } from '#/platform/files/base64';
import type { FileSource } from '#/platform/files/files';
import { encryptHead } from '#/utils/files/cloudParts';

/** Maximum number of characters that the page accepts in one message. */
const PIECE = 9216;

/** Number of bytes read at once. A multiple of 3, so that the Base64 texts of all blocks can be joined. */
const BLOCK = 27 * 8192;

/** Reads the bytes from `start` to `end` as Base64, in pieces for the page. With a key the beginning is encrypted. */
export async function* readPieces({ read }: FileSource, start: number, end: number, key: string) {
  let text = '';
  let from = start;
  do {
    const to = Math.min(from + BLOCK, end);
    const bytes = await read(from, to);
    if (bytes.length !== to - from) throw new Error('The file has changed');
    const base64 = toBase64(bytes);
    text += from === start ? encryptHead(base64, key) : base64;
    let sent = 0;
    while (text.length - sent > PIECE) {
      yield { data: text.slice(sent, sent + PIECE), isLast: false };
      sent += PIECE;
    }
    text = text.slice(sent);
    from = to;
  } while (from < end);
  yield { data: text, isLast: true };
}
