import { File, type FileHandle, FileMode } from 'expo-file-system';

/** Latitude, longitude and perhaps height in the notation of video files: "+25.0330+121.5654+010.500CRSWGS_84/". */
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

/** Reads a box's type, where its content starts, and where the box ends by its own account. */
function readBox(file: FileHandle, start: number) {
  file.offset = start;
  const head = file.readBytes(2 * HEAD);
  const type = String.fromCharCode(...head.subarray(4, HEAD));
  const numbers = new DataView(head.buffer, head.byteOffset);
  const length = numbers.getUint32(0);
  // The length 0 means that the box is the last one and fills the rest, and 1 that a 64-bit length follows.
  if (length === 1) return { type, content: start + 2 * HEAD, statedEnd: start + Number(numbers.getBigUint64(HEAD)) };
  return { type, content: start + HEAD, statedEnd: length ? start + length : Infinity };
}

/** Erases the coordinates in a range of an MP4 or MOV file. It consists of boxes, which begin with length and type. */
function eraseBetween(file: FileHandle, start: number, end: number) {
  // A last box of less than 16 bytes is too short for coordinates.
  while (start + 2 * HEAD <= end) {
    const { type, content, statedEnd } = readBox(file, start);
    // A file that was cut off ends before its last box.
    const next = Math.min(statedEnd, end);
    // A damaged length could lead back to the same box, forever.
    if (next < content) return;
    // Coordinates are text in the boxes 'udta' and 'meta', and numbers in 'loci'. The film ('moov'), its tracks ('trak')
    // and 'udta' consist of further boxes.
    if (['moov', 'trak', 'udta'].includes(type)) eraseBetween(file, content, next);
    if (type === 'udta' || type === 'meta') overwrite(file, start, next - start);
    if (type === 'loci') {
      // Filled with zeros it stays valid, and loses the place's name, too.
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
