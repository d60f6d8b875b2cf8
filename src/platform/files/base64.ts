/** As many characters are made at once; a call takes only so many arguments. */
const SECTION = 8192;

export function toBase64(bytes: Uint8Array) {
  let text = '';
  for (let at = 0; at < bytes.length; at += SECTION) {
    text += String.fromCharCode(...bytes.subarray(at, at + SECTION));
  }
  return btoa(text);
}

export function fromBase64(base64: string) {
  const text = atob(base64);
  const bytes = new Uint8Array(text.length);
  for (let at = 0; at < text.length; at++) bytes[at] = text.charCodeAt(at);
  return bytes;
}
