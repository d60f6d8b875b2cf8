import { useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import { useOverrides } from '../views/useOverrides';
import { CameraPreview } from './CameraPreview';
import { pushRecord } from './pusher';
import type { PushViewProps } from './PushView';

/** Shows the anchor's camera, and records what it is told instead of broadcasting. */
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
