/** MIME types by extension. None may contain scripts: browsers open these files with the app's rights. */
const FILE_TYPES: Record<string, string> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  gif: 'image/gif',
  webp: 'image/webp',
  heic: 'image/heic',
  mp4: 'video/mp4',
  mov: 'video/quicktime',
  mp3: 'audio/mpeg',
  m4a: 'audio/mp4',
  pdf: 'application/pdf',
  txt: 'text/plain',
  // Browsers show these two as plain text; under their own types they would download them.
  csv: 'text/plain',
  srt: 'text/plain',
  vtt: 'text/vtt',
};

export const UNKNOWN_TYPE = 'application/octet-stream';

/** The MIME type for a file's name, or for its extension alone. */
export const getFileType = (name: string) => FILE_TYPES[name.split('.').pop()!.toLowerCase()] ?? UNKNOWN_TYPE;
