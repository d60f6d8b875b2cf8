import { encrypt_with_aes } from '#/utils/files/aes';
import { groupArray } from '#/utils/loading/lists';

/** Only the first characters of a part are encrypted, which is enough to make the file unreadable. */
const HEAD = 10;
const HEAD_MARK = '+szaoka+';

const PIECE = 9216;

/**
 * Cuts the text of a part into pieces while the part is still being read. The text is Base64; with a key its head is
 * encrypted and followed by a mark. Each call takes the next Base64 and returns the pieces that are complete.
 */
export function createPartCutter(key: string) {
  let isFirst = true;
  let rest = '';
  return (base64: string, isLast: boolean) => {
    const text =
      isFirst && key ? encrypt_with_aes(base64.slice(0, HEAD), key) + HEAD_MARK + base64.slice(HEAD) : base64;
    isFirst = false;
    rest += text;
    const whole = isLast ? rest.length : rest.length - (rest.length % PIECE);
    const pieces = groupArray(rest.slice(0, whole), PIECE);
    rest = rest.slice(whole);
    return isLast && !pieces.length ? [''] : pieces;
  };
}
