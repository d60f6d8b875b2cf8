import { useIsFocused } from '@react-navigation/native';
import { getExpressDetail, getOrderDetail } from '#/net/endpoints/orders';
import { useRequest } from '#/loading';
import { useOrderChanges } from '../order/useOrderChanges';

/** An order with its parcel, reloaded on every focus and after every change to an order. */
export function useOrder(id: number, onChange?: () => void) {
  const isFocused = useIsFocused();
  const record = useRequest(async () => (await getOrderDetail({ params: { id }, showError: false })).data, {
    key: id,
    enabled: isFocused,
  });
  const hasParcel = Number(record.value?.deliveryId) > 0;
  const parcel = useRequest(() => getExpressDetail({ params: { id }, showError: false }), {
    key: id,
    enabled: isFocused && hasParcel,
  });
  function reload() {
    record.reload();
    if (hasParcel) parcel.reload();
  }
  useOrderChanges(() => {
    if (isFocused) reload();
    onChange?.();
  });
  return { record: { ...record, reload }, parcel: parcel.value };
}
