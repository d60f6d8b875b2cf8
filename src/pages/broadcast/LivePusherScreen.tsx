import { useState } from 'react';
import { ShelfButton, useShelf } from '#/features/liveRoom';
import { useShopUser } from '#/store/selectors';
import { useParams } from '#/navigation';
import { PushRoom } from './room/PushRoom';
import { PinnedStrip } from './shelf/PinnedStrip';
import { PinSheet } from './shelf/PinSheet';

export default function LivePusherScreen() {
  const { liveId, isContinue } = useParams('livePusher');
  const profile = useShopUser();
  const shelf = useShelf(liveId);
  const [isStripShown, setStripShown] = useState(true);

  function showPins(pinnedIds: number[]) {
    shelf.setPins(pinnedIds);
    if (pinnedIds.length) setStripShown(true);
  }

  return (
    <PushRoom
      liveId={liveId}
      isContinue={isContinue}
      anchor={profile || {}}
      underHeader={<PinnedStrip shelf={shelf} isShown={isStripShown} onToggle={() => setStripShown(!isStripShown)} />}
      firstInBar={<ShelfButton shelf={shelf} />}
      sheet={(whenConnected) => <PinSheet liveId={Number(liveId)} shelf={shelf} whenConnected={whenConnected} />}
      onPins={showPins}
      onReconnected={shelf.reloadPins}
    />
  );
}
