/** A page can set neither the display nor the loudspeaker, so the levels hold for its videos. */
export const pageLevels = { brightness: 1, volume: 1 };

export function applyLevels(video: HTMLVideoElement) {
  video.volume = pageLevels.volume;
  video.style.filter = pageLevels.brightness < 1 ? `brightness(${0.25 + 0.75 * pageLevels.brightness})` : '';
}

interface Loading {
  url: string;
  isHls: boolean;
  onSpeed(speed: number): void;
  onError(): void;
}

/** Gives the element its address. Returns the call that frees its buffers and its decoder. */
export function load(video: HTMLVideoElement, { url, isHls, onSpeed, onError }: Loading) {
  let hls: { destroy(): void } | undefined;
  let isWanted = true;

  async function loadThroughLibrary() {
    const { default: Hls } = await import('hls.js');
    if (!isWanted) return;
    const stream = (hls = new Hls({ backBufferLength: 30 }));
    stream.on(Hls.Events.ERROR, (_, { fatal }) => fatal && onError());
    stream.on(Hls.Events.FRAG_LOADED, () => onSpeed(stream.bandwidthEstimate / 8000));
    stream.loadSource(url);
    stream.attachMedia(video);
  }

  applyLevels(video);
  if (!isHls || video.canPlayType('application/vnd.apple.mpegurl')) video.src = url;
  else loadThroughLibrary().catch(() => isWanted && onError());

  return () => {
    isWanted = false;
    hls?.destroy();
    video.removeAttribute('src');
    video.load();
  };
}

/** A browser refuses sound until the page has been touched; until then the picture moves in silence. */
export function play(video: HTMLVideoElement, onSoundRefused: () => void) {
  video.play().catch(({ name }: Error) => name === 'NotAllowedError' && onSoundRefused());
}

/** Up to where the element could play on without loading. */
export function bufferedEnd({ buffered, currentTime }: HTMLVideoElement) {
  for (let at = 0; at < buffered.length; at += 1) {
    if (buffered.start(at) <= currentTime && currentTime <= buffered.end(at)) return buffered.end(at);
  }
  return currentTime;
}
