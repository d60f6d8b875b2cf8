/** Number of bytes converted per call, since functions accept a limited number of arguments. */
const SECTION = 8192;

export function toBase64(bytes: Uint8Array & { toBase64?(): string }) {
  // Browsers have had this method since 2025, and it is much faster.
  if (bytes.toBase64) return bytes.toBase64();
  let text = '';
  for (let at = 0; at < bytes.length; at += SECTION) {
    // On phones, `apply` is ten times as fast as spreading the array.
    text += String.fromCharCode.apply(null, bytes.subarray(at, at + SECTION) as unknown as number[]);
  }
  return btoa(text);
}

export function fromBase64(base64: string) {
  const text = atob(base64);
  const bytes = new Uint8Array(text.length);
  for (let index = 0; index < text.length; index++) bytes[index] = text.charCodeAt(index);
  return bytes;
}
