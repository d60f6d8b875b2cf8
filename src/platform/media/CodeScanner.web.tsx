import { useEffect, useEffectEvent, useRef } from 'react';
import { reportError } from '../reportError';
import type { CodeScannerProps } from './CodeScanner';

export function CodeScanner({ onRead }: CodeScannerProps) {
  const video = useRef<HTMLVideoElement>(null);
  const onCode = useEffectEvent(onRead);

  useEffect(() => {
    let stop = () => {};
    let isClosed = false;
    (async () => {
      const { BrowserQRCodeReader } = await import('@zxing/browser');
      const constraints = { video: { facingMode: 'environment' } };
      const controls = await new BrowserQRCodeReader().decodeFromConstraints(
        constraints,
        video.current!,
        (result) => result && onCode(result.getText()),
      );
      if (isClosed) controls.stop();
      else stop = () => controls.stop();
    })().catch(reportError);
    return () => {
      isClosed = true;
      stop();
    };
  }, []);

  return (
    <video
      ref={video}
      muted
      playsInline
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
    />
  );
}
