import { buildConfig } from '#/config/buildConfig';
import { downloadFile, folders, measureFile } from '#/platform/files/files';
import { AudioPlayer } from '#/platform/media/AudioPlayer';
import { reportError } from '#/platform/reportError';
import { appStorage } from '#/store/appStorage';

/** Storage key for the path of the sound that is played after sending a voice message. */
const MESSAGE_SOUND_SEND_TIPS = 'MESSAGE_SOUND_SEND_TIPS';

const FILE = 'kestro_sound_send_tips.m4a';

/** Downloads the sound if it is missing; without it no sound is played. */
export async function downloadSoundTips() {
  const path = `${folders.cache}${FILE}`;
  try {
    if (!(await measureFile(path))) await downloadFile(`${buildConfig.OSS_PREFIX}/sound/${FILE}`, path);
    await appStorage.setItem(MESSAGE_SOUND_SEND_TIPS, path);
  } catch (error) {
    // The download is tried again at the next start.
    reportError(error);
  }
}

export async function toPlaySendVoiceTips() {
  const path = await appStorage.getItem(MESSAGE_SOUND_SEND_TIPS).catch(reportError);
  if (path) AudioPlayer.play(path);
}
