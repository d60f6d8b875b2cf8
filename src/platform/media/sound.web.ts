import { readBlob } from '../files/files.web';
import { reportError } from '../reportError';

export function playSound(address: string, onEnd: () => void) {
  const audio = new Audio();
  audio.onended = onEnd;
  // Browsers cannot play a private file by its path, so it gets a "blob:" address.
  const open = async () => (address.startsWith('file:') ? URL.createObjectURL(await readBlob(address)) : address);
  let isWanted = true;
  open()
    .then((source) => {
      audio.src = source;
      return isWanted ? audio.play() : undefined;
    })
    .catch((error) => {
      reportError(error);
      if (isWanted) onEnd();
    });
  return () => {
    isWanted = false;
    audio.onended = null;
    audio.pause();
  };
}
