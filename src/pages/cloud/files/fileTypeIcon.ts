import { cloudIcons } from '#/features/cloudFiles';
import type { NetworkDiskFile } from '#/net/contract/cloud';

const PICTURED = 'jpg jpeg png gif svg heic webp bmp tif mp4 webm m3u8 avi mov wmv flv mkv'.split(' ');
const SOUNDS = 'mp3 wav ogg mpeg aac flac ape alac'.split(' ');

/** The address of the thumbnail, or else an icon for the file type. */
export function getFileTypeIcon({ FileType, Name = '', Thumbnail }: NetworkDiskFile) {
  if (FileType === 'folder') return cloudIcons.folder;
  const ending = Name.slice(Name.lastIndexOf('.') + 1).toLowerCase();
  if (PICTURED.includes(ending) && Thumbnail) return Thumbnail;
  return SOUNDS.includes(ending) ? cloudIcons.audio : cloudIcons.file;
}
