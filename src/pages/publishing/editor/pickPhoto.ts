import { reportError } from '#/platform/reportError';
import { chooseMedia } from '#/utils/files/chooseMedia';

/** Picks one photo and scales it down; undefined if the user cancels. */
export async function pickPhoto() {
  const options = { mediaType: 'photo', selectionLimit: 1, quality: 0.6, maxWidth: 1000, maxHeight: 1000 } as const;
  const picked = await chooseMedia(options).catch(reportError);
  return picked?.[0];
}
