import { useState } from 'react';
import { ModalProduct, RoomProductItem, type Shelf, ShelfButton, useShelf } from '#/features/liveRoom';
import { useParams } from '#/navigation';
import { attempt } from '#/net/attempt';
import { postLiveProduct } from '#/net/endpoints/live';
import { PushRoom, type WhenConnected } from './room/PushRoom';
import { PinnedStrip } from './shelf/PinnedStrip';
import { pinsAfterPress } from './shelf/pins';

interface PinSheetProps {
  liveId: number;
  shelf: Shelf;
  whenConnected: WhenConnected;
}

/** The sheet in which the anchor pins products. The pins update when the service confirms them. */
function PinSheet({ liveId, shelf, whenConnected }: PinSheetProps) {
  const { pinnedIds, closeSheet } = shelf;

  function changePins(id: number) {
    closeSheet();
    const body = { liveId, ...pinsAfterPress(pinnedIds, id) };
    whenConnected(() => attempt(() => postLiveProduct({ body }), '操作失敗，請稍後再試'));
  }

  return (
    <ModalProduct shelf={shelf}>
      {(item) => {
        const isPinned = pinnedIds.includes(item.id);
        return (
          <RoomProductItem
            item={item}
            select={isPinned}
            buttonText={isPinned ? '已選擇' : '選擇'}
            isButtonFaded={isPinned}
            handleAdd={changePins}
          />
        );
      }}
    </ModalProduct>
  );
}

export default function LivePusherScreen() {
  const { liveId, isContinue } = useParams('livePusher');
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
      underHeader={<PinnedStrip shelf={shelf} isShown={isStripShown} onToggle={() => setStripShown(!isStripShown)} />}
      firstInBar={<ShelfButton shelf={shelf} />}
      sheet={(whenConnected) => <PinSheet liveId={Number(liveId)} shelf={shelf} whenConnected={whenConnected} />}
      onPins={showPins}
      onReconnected={shelf.reload}
    />
  );
}
