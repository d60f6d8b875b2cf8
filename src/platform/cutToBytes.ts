/** Cuts a text to at most `most` bytes, without breaking a character. */
export function cutToBytes(text: string, most: number) {
  let cut = '';
  let bytes = 0;
  for (const character of text) {
    bytes += new TextEncoder().encode(character).length;
    if (bytes > most) break;
    cut += character;
  }
  return cut;
}
