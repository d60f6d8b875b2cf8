import { getExpressDetail, getOrderDetail } from '#/net/endpoints/orders';
import { useRequest } from '#/utils/loading/requests';
import { useOrderChanges } from '../order/useOrderChanges';

/** An order with its parcel, as they are after every change; `onChange` hears of each, too. */
export function useOrder(id: number, onChange?: () => void) {
  const record = useRequest(async () => (await getOrderDetail({ params: { id }, showError: false })).data, { key: id });
  const hasParcel = Number(record.value?.deliveryId) > 0;
  const parcel = useRequest(() => getExpressDetail({ params: { id }, showError: false }), {
    key: id,
    enabled: hasParcel,
  });
  useOrderChanges(() => {
    record.reload();
    if (hasParcel) parcel.reload();
    onChange?.();
  });
  return { record, parcel: parcel.value };
}
