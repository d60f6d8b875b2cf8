import { File, type FileHandle, FileMode } from 'expo-file-system';

/** A place in the notation of videos, for example "+25.0330+121.5654+010.500/". */
const PLACE = /[+-]\d{2,}(\.\d+)?[+-]\d{3,}(\.\d+)?([+-]\d+(\.\d+)?)?\//g;

/** Overwrites the digits of all places in a range of the file, so that no other byte moves. */
function overwrite(file: FileHandle, start: number, length: number) {
  file.offset = start;
  const text = Array.from(file.readBytes(length), (byte) => String.fromCharCode(byte)).join('');
  for (const { 0: place, index } of text.matchAll(PLACE)) {
    file.offset = start + index;
    file.writeBytes(new TextEncoder().encode(place.replace(/\d/g, '0')));
  }
}

/** Goes through the boxes of an MP4 or MOV file, each of which begins with its length and type. */
function eraseBetween(file: FileHandle, start: number, end: number) {
  while (start + 16 <= end) {
    file.offset = start;
    const head = file.readBytes(16);
    const { buffer, byteOffset } = head;
    const view = new DataView(buffer, byteOffset);
    const short = view.getUint32(0);
    // The length 1 announces a longer number; the last box may have the length 0.
    const length = short === 1 ? Number(view.getBigUint64(8)) : short || end - start;
    if (length < 8) return;
    const type = String.fromCharCode(...head.subarray(4, 8));
    if (type === 'moov' || type === 'trak') eraseBetween(file, start + 8, start + length);
    if (type === 'udta' || type === 'meta') overwrite(file, start, length);
    start += length;
  }
}

/** Removes from a video file where it was filmed. */
export function erasePlace(address: string) {
  const file = new File(address).open(FileMode.ReadWrite);
  try {
    eraseBetween(file, 0, file.size ?? 0);
  } finally {
    file.close();
  }
}
