import { useEffect, useEffectEvent, useRef } from 'react';
import { reportError } from '../reportError';
import type { CodeScannerProps } from './CodeScanner';

export function CodeScanner({ onRead }: CodeScannerProps) {
  const video = useRef<HTMLVideoElement>(null);
  const onCode = useEffectEvent(onRead);

  useEffect(() => {
    const scanning = scan(video.current!, (text) => onCode(text)).catch(reportError);
    return () => void scanning.then((controls) => controls?.stop());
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

async function scan(video: HTMLVideoElement, onCode: (text: string) => void) {
  const { BrowserQRCodeReader } = await import('@zxing/browser');
  const constraints = { video: { facingMode: 'environment' } };
  const reader = new BrowserQRCodeReader();
  return reader.decodeFromConstraints(constraints, video, (result) => result && onCode(result.getText()));
}
