import { isValidVip } from '#/features/account';
import { ignoreError } from '#/platform/ignoreError';
import { pickMedia } from '#/platform/media/mediaPicker';
import { getLocalPath } from '#/utils/files/files';
import { toNavigate, toPush } from '#/utils/navigation';
import { showToast } from '#/utils/toasts';

const STILL_WIDTH = 720;

/** Lets the user pick a video from the album and opens the editor with it. */
export async function startMicroVideo() {
  const [video] = (await pickMedia({ mediaType: 'video', screenshotWidth: STILL_WIDTH }).catch(ignoreError)) ?? [];
  if (!video?.type.includes('video')) return;
  const { uri, duration = 0, fileName, type, screenshotWidth, screenshotHeight } = video;
  const videoInfo = {
    ...{ uri, duration, fileName, type, screenshotWidth, screenshotHeight },
    path: uri,
    compressVidPath: uri,
    isCompress: true,
    originVidHeight: video.height,
    originVidWidth: video.width,
    screenshotPath: getLocalPath(video.screenshotPath ?? ''),
    sourceFileSize: video.fileSize,
    sourceURL: uri,
  };
  toPush('MicroVideoCreate', { videoInfo });
}

export function startLive() {
  if (isValidVip()) return toNavigate('liveCreate');
  showToast('開通會員尊享直播權限');
  toPush('vip', undefined);
}
