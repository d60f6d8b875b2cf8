import { type ReactNode, useEffect, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { PressView, Toast } from '#/components';
import type { PickedFile } from '#/features/cloudUpload';
import { showUploadFailure, type UploadFailure, uploadFile } from '#/features/upload';
import { randomUUID } from '#/platform/files/randomUUID';
import type { PickedDocument, PickedMedia } from '#/platform/media/mediaPicker';
import { reportError } from '#/platform/reportError';
import { chooseMedia } from '#/utils/files/chooseMedia';
import { deleteFiles, getFileMime, getFileSuffixByPathCid } from '#/utils/files/mediaFiles';

type PickedItem = PickedMedia | PickedDocument;

/** Uploads the thumbnail of a photo or video for the drive's lists. */
async function uploadThumbnail(pick: PickedItem, type: PickedFile['type'], signal: AbortSignal) {
  const { thumb, screenshotPath }: Partial<PickedMedia> = pick;
  const path = thumb || screenshotPath;
  // A picture whose MIME type is unknown counts as a file, and those have no thumbnails.
  if (!path || (type !== 'image' && type !== 'video')) return undefined;
  const address = await uploadFile({ path, folder: `kestro_ipfs/${type}_thumbnail`, signal });
  void deleteFiles([path]);
  return address;
}

/** Describes a picked file for the upload. Only its thumbnail is sent here. */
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

const uploadAll = (picks: PickedItem[], signal: AbortSignal) =>
  Promise.all(picks.map((pick) => uploadSingle(pick, signal)));

const media = { selectionLimit: 0, keepsOriginal: true, screenshotWidth: 320 };

/** The picker for each type of file. All allow several files, and leave their contents unchanged. */
const pickers: Record<PickedFile['type'], () => Promise<PickedItem[]>> = {
  image: () => chooseMedia({ ...media, mediaType: 'photo' }),
  video: () => chooseMedia({ ...media, mediaType: 'video', videoQuality: 'high' }),
  audio: () => chooseMedia({ mediaType: 'audio', type: 'audio/*', copyTo: 'cachesDirectory' }),
  file: () => chooseMedia({ mediaType: 'file', copyTo: 'cachesDirectory' }),
};

interface ImageUploadCidProps {
  type: PickedFile['type'];
  onUploadedSource: (files: PickedFile[]) => void;
  /** Called if the picked files cannot be described, but not if the picker or a thumbnail's upload fails. */
  onError: (error: Error) => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A button that picks files of one type. If the button unmounts before the files are ready, they are discarded. */
export function ImageUploadCid({ type, onUploadedSource, onError, style, children }: ImageUploadCidProps) {
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);

  async function handlePicker() {
    const picks = await pickers[type]().catch(reportError);
    if (!picks || !isShown.current) return;
    try {
      const files = await Toast.showCancelableWhile((signal) => uploadAll(picks, signal));
      if (isShown.current) onUploadedSource(files);
    } catch (failure) {
      if (failure instanceof Error) onError(failure);
      else showUploadFailure(failure as UploadFailure);
    }
  }
  return (
    <PressView style={style} onPress={handlePicker}>
      {children}
    </PressView>
  );
}
