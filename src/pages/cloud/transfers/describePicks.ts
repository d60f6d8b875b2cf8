import type { PickedFile } from '#/features/cloudUpload';
import { uploadFile } from '#/features/upload';
import { randomUUID } from '#/platform/files/randomUUID';
import type { PickedDocument, PickedMedia } from '#/platform/media/mediaPicker';
import { deleteFiles, getFileMime, getFileSuffixByPathCid } from '#/utils/files/mediaFiles';

export type PickedItem = PickedMedia | PickedDocument;

/** Uploads the thumbnail of a photo or video for the drive's lists. */
async function uploadThumbnail(pick: PickedItem, type: PickedFile['type'], signal: AbortSignal) {
  const path = ('thumb' in pick && pick.thumb) || ('screenshotPath' in pick && pick.screenshotPath);
  if (!path || (type !== 'image' && type !== 'video')) return undefined;
  const address = await uploadFile({ path, folder: `kestro_ipfs/${type}_thumbnail`, signal });
  void deleteFiles([path]);
  return address;
}

async function uploadSingle(pick: PickedItem, signal: AbortSignal): Promise<PickedFile> {
  const { uri, fileName, fileSize } = pick;
  const type = getFileMime(pick.type);
  return {
    id: randomUUID(),
    path: uri,
    type,
    fileName,
    fileSize,
    fileSuffix: getFileSuffixByPathCid(uri),
    preview: await uploadThumbnail(pick, type, signal),
  };
}

/** Describes the picked files for the upload. */
export const uploadAll = (picks: PickedItem[], signal: AbortSignal) =>
  Promise.all(picks.map((pick) => uploadSingle(pick, signal)));
