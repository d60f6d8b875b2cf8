import type Stream from 'hls.js';

/** Web pages cannot change the device's brightness or volume, so these settings affect only the page's videos. */
export const videoSettings = { brightness: 1, volume: 1 };

export function applySettings(video: HTMLVideoElement) {
  const { brightness, volume } = videoSettings;
  video.volume = volume;
  // The lowest brightness still shows the picture.
  video.style.filter = brightness < 1 ? `brightness(${0.25 + 0.75 * brightness})` : '';
}

const BITS_PER_KILOBYTE = 8000;

interface Loading {
  url: string;
  isHls: boolean;
  /** The caller selects the bitrate. Native HLS in browsers does not allow that, so the HLS library is used. */
  choosesBitrate: boolean;
  /** Called when the HLS library has parsed the playlist. */
  onStream(stream: Stream): void;
  onSpeed(kilobytesPerSecond: number): void;
  onError(message?: string): void;
}

/** Loads an address into the video element. Returns a function that frees its buffers and decoder. */
export function load(video: HTMLVideoElement, { url, isHls, choosesBitrate, onStream, onSpeed, onError }: Loading) {
  let destroyStream = () => {};
  let isWanted = true;

  async function loadThroughLibrary() {
    const { default: Hls } = await import('hls.js');
    if (!isWanted) return;
    // The infinite duration tells live streams apart.
    const stream = new Hls({ backBufferLength: 30, liveDurationInfinity: true });
    destroyStream = () => stream.destroy();
    stream.on(Hls.Events.ERROR, (_, { fatal, details }) => fatal && onError(details));
    stream.on(Hls.Events.MANIFEST_PARSED, () => onStream(stream));
    stream.on(Hls.Events.FRAG_LOADED, () => onSpeed(stream.bandwidthEstimate / BITS_PER_KILOBYTE));
    stream.loadSource(url);
    stream.attachMedia(video);
  }

  applySettings(video);
  const prefersLibrary = choosesBitrate && 'MediaSource' in globalThis;
  const needsLibrary = isHls && (prefersLibrary || !video.canPlayType('application/vnd.apple.mpegurl'));
  if (needsLibrary) loadThroughLibrary().catch(() => isWanted && onError());
  else video.src = url;

  return () => {
    isWanted = false;
    destroyStream();
    video.removeAttribute('src');
    video.load();
  };
}

/** Sets the bitrate by its index in the playlist; for the library, too, -1 is automatic. */
export function chooseBitrate(stream: Stream, index: number) {
  const level = Math.min(index, stream.levels.length - 1);
  if (level === stream.manualLevel) return;
  // `currentLevel` also replaces what has been loaded at the former bitrate.
  if (stream.media?.readyState) stream.currentLevel = level;
  else Object.assign(stream, { loadLevel: level, startLevel: level });
}

/** Browsers block sound until the user has touched the page; until then the video plays muted. */
export function play(video: HTMLVideoElement, onSoundRefused: () => void) {
  video.play().catch(({ name }: Error) => name === 'NotAllowedError' && onSoundRefused());
}

/** The position in seconds up to which the video can play without loading. */
export function bufferedEnd({ buffered, currentTime }: HTMLVideoElement) {
  for (let index = 0; index < buffered.length; index += 1) {
    if (buffered.start(index) <= currentTime && currentTime <= buffered.end(index)) return buffered.end(index);
  }
  return currentTime;
}
