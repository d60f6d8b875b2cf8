import { type ReactNode, useEffect, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { PressView, Toast } from '#/components';
import type { PickedFile } from '#/features/cloudUpload';
import { showUploadFailure, type UploadFailure } from '#/features/upload';
import { reportError } from '#/platform/reportError';
import { chooseMedia } from '#/utils/files/chooseMedia';
import { type PickedItem, uploadAll } from './describePicks';

const THUMBNAIL_WIDTH = 320;

/** Pick any number of files, as they are. */
const pickers: Record<PickedFile['type'], (screenshotWidth?: number) => Promise<PickedItem[]>> = {
  image: (screenshotWidth) => chooseMedia({ mediaType: 'photo', selectionLimit: 0, keepsPlace: true, screenshotWidth }),
  video: (screenshotWidth) =>
    chooseMedia({ mediaType: 'video', selectionLimit: 0, keepsPlace: true, videoQuality: 'high', screenshotWidth }),
  audio: () => chooseMedia({ mediaType: 'audio', type: 'audio/*', copyTo: 'cachesDirectory' }),
  file: () => chooseMedia({ mediaType: 'file', copyTo: 'cachesDirectory' }),
};

interface ImageUploadCidProps {
  type: PickedFile['type'];
  /** Private files get no thumbnail, since thumbnails are stored where everybody can read them. */
  isPrivate: boolean;
  onUploadedSource: (files: PickedFile[]) => void;
  /** Called for all errors except those of the thumbnail's upload, for which this component shows a toast. */
  onError: (error: Error) => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A button that picks files of one type. If it unmounts meanwhile, the picked files are discarded. */
export function ImageUploadCid({ type, isPrivate, onUploadedSource, onError, style, children }: ImageUploadCidProps) {
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);

  async function handlePicker() {
    const picks = await pickers[type](isPrivate ? undefined : THUMBNAIL_WIDTH).catch(reportError);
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
