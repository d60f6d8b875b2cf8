import { type CSSProperties, useEffect, useId, useRef, useState } from 'react';
import { pause } from '../pause';
import { reportError } from '../reportError';
import type { PictureSource } from '../views/Picture';
import { blurOf, colourCurves } from './cameraLook';
import type { CameraPreviewProps } from './CameraPreview';

/** Height of the camera's picture in pixels, by quality. */
const HEIGHTS = [480, 720, 1080];

export function CameraPreview({ isFront, properties }: CameraPreviewProps) {
  const { setFilter, setMirror, setVideoQuality, turnOnFlashLight } = properties;
  const video = useRef<HTMLVideoElement>(null);
  const stream = useCamera(isFront);
  const [red, green, blue] = colourCurves(properties, useFilterPixels(setFilter)).map((curve) => curve.join(' '));
  const id = useId();

  useEffect(() => {
    video.current!.srcObject = stream ?? null;
  }, [stream]);
  useEffect(() => {
    // TypeScript's type lacks `torch`.
    const torch = { torch: turnOnFlashLight } as MediaTrackConstraintSet;
    const constraints = { height: HEIGHTS[setVideoQuality], advanced: [torch] };
    stream?.getVideoTracks()[0]?.applyConstraints(constraints).catch(reportError);
  }, [stream, setVideoQuality, turnOnFlashLight]);

  const look = { filter: `blur(${blurOf(properties)}px) url("#${id}")`, scale: setMirror ? '-1 1' : undefined };
  return (
    <>
      <svg width={0} height={0} aria-hidden>
        <filter id={id} colorInterpolationFilters="sRGB">
          <feComponentTransfer>
            <feFuncR type="table" tableValues={red} />
            <feFuncG type="table" tableValues={green} />
            <feFuncB type="table" tableValues={blue} />
          </feComponentTransfer>
        </filter>
      </svg>
      <video
        ref={video}
        aria-label="攝像頭畫面"
        autoPlay
        muted
        playsInline
        style={{ ...FILL, ...look, ...(stream === null && COLOUR_BARS) }}
      />
      {stream === null && <div style={NOTICE}>攝像頭不可用，或正被其他程序使用</div>}
    </>
  );
}

/** Opens the camera; undefined until then, and null when it is missing or busy. */
function useCamera(isFront: boolean) {
  const [stream, setStream] = useState<MediaStream | null>();
  useEffect(() => {
    let isWanted = true;
    const opening = openCamera(isFront);
    void opening.then((opened) => isWanted && setStream(opened));
    return () => {
      isWanted = false;
      void opening.then((opened) => opened?.getTracks().forEach((track) => track.stop()));
    };
  }, [isFront]);
  return stream;
}

async function openCamera(isFront: boolean) {
  try {
    // Phones can open only one camera at a time: meanwhile the effect's clean-up releases the other one.
    await pause(0);
    return await navigator.mediaDevices.getUserMedia({ video: { facingMode: isFront ? 'user' : 'environment' } });
  } catch (error) {
    reportError(error);
    return null;
  }
}

/** Loads the pixels of a colour filter; the former filter stays active until then. */
function useFilterPixels(picture: PictureSource | null) {
  const uri = (picture as { uri: string } | null)?.uri;
  const [pixels, setPixels] = useState<Uint8ClampedArray>();
  useEffect(() => {
    if (!uri) return;
    const image = new Image();
    image.onload = () => {
      const context = new OffscreenCanvas(image.width, 1).getContext('2d')!;
      context.drawImage(image, 0, 0);
      setPixels(context.getImageData(0, 0, image.width, 1).data);
    };
    image.src = uri;
    return () => void (image.onload = null);
  }, [uri]);
  return uri ? pixels : undefined;
}

const FILL: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' };

const NOTICE: CSSProperties = {
  position: 'absolute',
  top: '40%',
  left: 0,
  right: 0,
  padding: 12,
  textAlign: 'center',
  fontSize: 14,
  color: '#fff',
  background: 'rgba(0, 0, 0, 0.5)',
};

const COLOURS = ['#9a9a9a', '#b0a040', '#40a0a8', '#489850', '#a050a0', '#b04848', '#4058b0'];
const BARS = COLOURS.map((colour, index) => `${colour} 0 ${((index + 1) * 100) / COLOURS.length}%`).join();
/** Shown in place of a missing camera, with the same effects. */
const COLOUR_BARS: CSSProperties = { background: `linear-gradient(90deg, ${BARS})` };
