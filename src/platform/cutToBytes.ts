/** Cuts a text to at most `most` bytes, without breaking a character. */
export function cutToBytes(text: string, most: number) {
  let bytes = 0;
  return [...text].filter((letter) => (bytes += new TextEncoder().encode(letter).length) <= most).join('');
}
