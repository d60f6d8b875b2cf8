const fileTypes: Record<string, string> = {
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
  csv: 'text/plain',
  srt: 'text/plain',
  vtt: 'text/vtt',
};

/** The MIME type for a file's extension. */
export const getFileType = (name: string) =>
  fileTypes[name.split('.').pop()!.toLowerCase()] ?? 'application/octet-stream';
