import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { CameraPreview } from './CameraPreview';
import { type PushProperties, pushRecord } from './pusher';

export interface PushViewHandle {
  startPusher(): void;
  stopPusher(): void;
  switchCamera(): void;
}

export interface PushViewProps {
  /** The address that the stream goes to. */
  source: string;
  properties: PushProperties;
  ref?: Ref<PushViewHandle>;
}

/** The anchor's camera, filling its parent. A streaming kit's view would take this one's place. */
export function PushView({ source, properties, ref }: PushViewProps) {
  const [isFront, setFront] = useState(true);

  useImperativeHandle(ref, () => ({
    startPusher: () => void pushRecord.commands.push('startPusher'),
    stopPusher: () => void pushRecord.commands.push('stopPusher'),
    switchCamera() {
      pushRecord.commands.push('switchCamera');
      setFront((wasFront) => !wasFront);
    },
  }));
  useEffect(() => {
    pushRecord.properties = { source, ...properties };
  }, [source, properties]);
  useEffect(() => () => void pushRecord.commands.push('stopPusher', 'destroyView'), []);

  return <CameraPreview isFront={isFront} properties={properties} />;
}
