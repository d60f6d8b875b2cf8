import { checkMayBroadcast } from '#/features/account';
import { toNavigate, toPush } from '#/navigation';
import { getLocalPath } from '#/platform/files/localPath';
import { unreadable } from '#/platform/media/unreadable';
import { pickSingle } from '#/utils/files/chooseMedia';
import { notices } from '#/utils/notices';
import type { VideoInfo } from './media';

const SCREENSHOT_WIDTH = 720;

/** Lets the user pick a video from the album; undefined when none was picked or it cannot be used. */
export async function pickVideo(): Promise<VideoInfo | undefined> {
  const video = await pickSingle({ mediaType: 'video', screenshotWidth: SCREENSHOT_WIDTH });
  // Browsers let users pick other files, too.
  if (!video?.type.includes('video')) return undefined;
  if (!video.screenshotPath) return void notices.showWarn(unreadable.video().message);
  return {
    uri: video.uri,
    duration: video.duration ?? 0,
    fileName: video.fileName,
    type: video.type,
    screenshotWidth: video.screenshotWidth,
    screenshotHeight: video.screenshotHeight,
    compressVidPath: video.uri,
    isCompress: true,
    originVidHeight: video.height,
    originVidWidth: video.width,
    screenshotPath: getLocalPath(video.screenshotPath),
    sourceFileSize: video.fileSize,
    sourceURL: video.uri,
  };
}

/** Lets the user pick a video and opens it in the editor. */
export async function startMicroVideo() {
  const videoInfo = await pickVideo();
  if (videoInfo) toPush('MicroVideoCreate', { videoInfo });
}

export async function startLive() {
  if (await checkMayBroadcast()) toNavigate('liveCreate');
}
