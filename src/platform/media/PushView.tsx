import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import { useOverrides } from '../views/useOverrides';
import { CameraPreview } from './CameraPreview';
import { type PushEvent, type PushProperties, pushRecord } from './pusher';

export interface PushViewHandle {
  startPusher(): void;
  stopPusher(): void;
  switchCamera(): void;
  /** Releases the camera. */
  destroyView(): void;
  /** Sends a message inside the stream; empty ones are dropped. */
  sendMessageEx(message: string): void;
  /** Overrides props; each value is valid until the owner changes that prop. */
  setNativeProps(properties: Partial<PushProperties>): void;
}

export interface PushViewProps extends Partial<Record<PushEvent, () => void>> {
  /** Address to which the stream is sent. */
  source: string;
  properties: PushProperties;
  ref?: Ref<PushViewHandle>;
}

/**
 * Shows and streams the anchor's camera; fills its parent view. A streaming SDK's view would replace this component.
 */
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
  }, [source, properties]);
  const reportInit = useEffectEvent(() => on.onTXViewPushInit?.());
  useEffect(() => void reportInit(), []);
  useEffect(() => () => void pushRecord.commands.push('stopPusher', 'destroyView'), []);

  if (isDestroyed || properties.preview === false) return null;
  return <CameraPreview isFront={isFront} properties={properties} />;
}
