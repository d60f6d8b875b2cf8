import { downloadFile, folders, measureFile } from '#/platform/files/files';
import { ignoreError } from '#/platform/ignoreError';
import { AudioPlayer } from '#/platform/media/AudioPlayer';
import { appStorage } from '#/store/appStorage';
import { buildConfig } from '#/config/buildConfig';

/** Where the sound lies that follows a sent voice message. */
export const MESSAGE_SOUND_SEND_TIPS = 'MESSAGE_SOUND_SEND_TIPS';

const FILE = 'kestro_sound_send_tips.m4a';

/** Fetches the sound once; without it the chats stay silent. */
export async function downloadSoundTips() {
  const path = `${folders.cache}${FILE}`;
  try {
    if (!(await measureFile(path))) await downloadFile(`${buildConfig.OSS_PREFIX}/sound/${FILE}`, path);
    await appStorage.setItem(MESSAGE_SOUND_SEND_TIPS, path);
  } catch (error) {
    // The next start tries again.
    ignoreError(error);
  }
}

/** Follows a voice message that has arrived. */
export async function toPlaySendVoiceTips() {
  const path = await appStorage.getItem(MESSAGE_SOUND_SEND_TIPS).catch(ignoreError);
  if (path) AudioPlayer.play(path);
}
