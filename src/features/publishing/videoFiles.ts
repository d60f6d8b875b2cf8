import { reportError } from '#/platform/reportError';
import { deleteFiles } from '#/utils/files/mediaFiles';
import { type CreateDraft, getCreateDraft } from './createDrafts';
import type { VideoInfo } from './media';

const filesOf = ({ uri, compressVidPath, screenshotPath }: VideoInfo) => [uri, compressVidPath, screenshotPath];

export function videosOf(draft: CreateDraft): VideoInfo[] {
  if ('mediaList' in draft) return draft.mediaList.flatMap((block) => (block.type === 'VIDEO' ? block.mediaInfo : []));
  return 'videoInfo' in draft && draft.videoInfo ? [draft.videoInfo] : [];
}

/** Deletes the app's copies of these videos, except for files used by a stored draft. */
export async function deleteVideoFiles(userID: number, videos: VideoInfo[]) {
  // Not only the saved drafts count, but also what an editor contained when the system ended the app.
  const drafts = await getCreateDraft(userID).catch(reportError);
  if (!drafts) return;
  const needed = new Set(drafts.flatMap(videosOf).flatMap(filesOf));
  await deleteFiles([...new Set(videos.flatMap(filesOf))].filter((path) => path && !needed.has(path)));
}
