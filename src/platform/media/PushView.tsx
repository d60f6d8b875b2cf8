import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import { CameraPreview } from './CameraPreview';
import { type PushEvent, type PushProperties, pushRecord } from './pusher';
import { useOverrides } from '../views/useOverrides';

export interface PushViewHandle {
  startPusher(): void;
  stopPusher(): void;
  switchCamera(): void;
  /** Releases the camera. */
  destroyView(): void;
  /** An empty message is not sent. */
  sendMessageEx(message: string): void;
  /** Each value holds until the owner changes that property. */
  setNativeProps(properties: Partial<PushProperties>): void;
}

export interface PushViewProps extends Partial<Record<PushEvent, () => void>> {
  /** The address that the stream goes to. */
  source: string;
  properties: PushProperties;
  ref?: Ref<PushViewHandle>;
}

/** The anchor's camera, filling its parent. A streaming SDK's view would replace this one. */
export function PushView({ source, properties: given, ref, ...on }: PushViewProps) {
  const [properties, setNativeProps] = useOverrides(given);
  const [isDestroyed, setDestroyed] = useState(false);
  const [isFront, setFront] = useState(true);

  useImperativeHandle(ref, () => ({
    startPusher() {
      if (isDestroyed) return;
      pushRecord.commands.push('startPusher');
      on.onTXViewPushBegin?.();
    },
    stopPusher: () => void pushRecord.commands.push('stopPusher'),
    switchCamera() {
      pushRecord.commands.push('switchCamera');
      setFront((wasFront) => !wasFront);
    },
    destroyView() {
      pushRecord.commands.push('destroyView');
      setDestroyed(true);
    },
    sendMessageEx(message) {
      if (!message) return;
      pushRecord.commands.push('sendMessageEx');
      pushRecord.messages.push(message);
    },
    setNativeProps,
  }));
  useEffect(() => {
    pushRecord.properties = { source, preview: true, setZoom: 1, ...properties };
    pushRecord.handlers = on;
  }, [source, properties, on]);
  const reportInit = useEffectEvent(() => on.onTXViewPushInit?.());
  useEffect(() => void reportInit(), []);
  useEffect(() => () => void pushRecord.commands.push('stopPusher', 'destroyView'), []);

  if (isDestroyed || properties.preview === false) return null;
  return <CameraPreview isFront={isFront} properties={properties} />;
}
