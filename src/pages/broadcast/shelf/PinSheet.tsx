import { ModalProduct, RoomProductItem, type Shelf } from '#/features/liveRoom';
import { attempt } from '#/net/attempt';
import { postLiveProduct } from '#/net/endpoints/live';
import type { WhenConnected } from '../room/PushRoom';
import { togglePin } from './pins';

interface PinSheetProps {
  liveId: number;
  shelf: Shelf;
  whenConnected: WhenConnected;
}

/** The sheet in which the anchor pins products. The pins update when the service confirms them. */
export function PinSheet({ liveId, shelf, whenConnected }: PinSheetProps) {
  const { pinnedIds, closeSheet } = shelf;

  function choose(id: number) {
    closeSheet();
    const body = { liveId, ...togglePin(pinnedIds, id) };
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
            handleAdd={choose}
          />
        );
      }}
    </ModalProduct>
  );
}
