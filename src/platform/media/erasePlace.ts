import { File, type FileHandle, FileMode } from 'expo-file-system';

/** Coordinates as they are written in video files, for example "+25.0330+121.5654+010.500CRSWGS_84/". */
const PLACE = /[+-]\d{2,}(\.\d+)?[+-]\d{3,}(\.\d+)?([+-]\d+(\.\d+)?)?(?=(CRS[^/]*)?\/)/g;

/** Replaces the digits of all coordinates in a range of the file by zeros, so that its size stays the same. */
function overwrite(file: FileHandle, start: number, length: number) {
  file.offset = start;
  const text = Array.from(file.readBytes(length), (byte) => String.fromCharCode(byte)).join('');
  for (const { 0: place, index } of text.matchAll(PLACE)) {
    file.offset = start + index;
    file.writeBytes(new TextEncoder().encode(place.replace(/\d/g, '0')));
  }
}

/** Bytes of a box's length and type, which a 64-bit length may follow. */
const HEAD = 8;

/** Goes through the boxes of an MP4 or MOV file, each of which begins with its length and type. */
function eraseBetween(file: FileHandle, start: number, end: number) {
  // A last box of less than 16 bytes is too short for coordinates.
  while (start + 2 * HEAD <= end) {
    file.offset = start;
    const head = file.readBytes(2 * HEAD);
    const { buffer, byteOffset } = head;
    const view = new DataView(buffer, byteOffset);
    const shortLength = view.getUint32(0);
    // The length 1 means that a 64-bit length follows, and 0 that the box is the last one and fills the rest.
    const length = shortLength === 1 ? Number(view.getBigUint64(HEAD)) : shortLength || end - start;
    const content = start + (shortLength === 1 ? 2 * HEAD : HEAD);
    // A file that was cut off ends before its last box.
    const next = Math.min(start + length, end);
    if (next < content) return;
    const type = String.fromCharCode(...head.subarray(4, HEAD));
    if (['moov', 'trak', 'udta'].includes(type)) eraseBetween(file, content, next);
    if (type === 'udta' || type === 'meta') overwrite(file, start, next - start);
    if (type === 'loci') {
      // Holds the coordinates as numbers, and the place's name. Filled with zeros it stays valid.
      file.offset = content;
      file.writeBytes(new Uint8Array(next - content));
    }
    start = next;
  }
}

/** Removes the coordinates of the place where a video was filmed from its file. */
export function erasePlace(address: string) {
  const file = new File(address).open(FileMode.ReadWrite);
  try {
    eraseBetween(file, 0, file.size ?? 0);
  } finally {
    file.close();
  }
}
