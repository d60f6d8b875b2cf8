import { readBlob } from '../files/files.web';
import { reportError } from '../reportError';

export function playSound(address: string, onEnd: () => void) {
  const audio = new Audio();
  audio.onended = onEnd;
  let isWanted = true;
  async function start() {
    // Browsers cannot play a private file by its path, but by a "blob:" address, which holds no copy of it in memory.
    audio.src = address.startsWith('file:') ? URL.createObjectURL(await readBlob(address)) : address;
    if (isWanted) await audio.play();
  }
  start().catch((error) => {
    reportError(error);
    onEnd();
  });
  return () => {
    isWanted = false;
    audio.pause();
  };
}
