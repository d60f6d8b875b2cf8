import { reportError } from '#/platform/reportError';
import { chooseMedia } from '#/utils/files/chooseMedia';

/** Picks one photo and scales it down; undefined if the user cancels. */
export async function pickPhoto() {
  const size = { quality: 0.6, maxWidth: 1000, maxHeight: 1000 };
  const picked = await chooseMedia({ mediaType: 'photo', selectionLimit: 1, ...size }).catch(reportError);
  return picked?.[0];
}
