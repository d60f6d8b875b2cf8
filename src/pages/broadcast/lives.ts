import { Alert, Toast } from '#/components';
import { LIVE_KIND } from '#/features/liveRoom';
import { attempt } from '#/net/attempt';
import { deleteLive, getLiveDetail } from '#/net/endpoints/live';
import { asSuccess, isGone, withLookup } from '#/net/withLookup';
import { formatDate } from '#/utils/time/dates';
import type { RecordTime } from '#/utils/time/time';

export const KINDS = [
  { kind: LIVE_KIND.entertainment, label: '娛樂直播' },
  { kind: LIVE_KIND.shop, label: '電商直播' },
];

export const formatLiveTime = (time: RecordTime | undefined) => formatDate(time, 'YYYY/MM/DD HH:mm');

/** Asks for confirmation, then deletes the notice of a live. `onDeleted` is called only after a success. */
export function askToDeleteNotice(id: number, onDeleted: () => void) {
  const options = { params: { id }, showError: false };
  const request = () => deleteLive(options).then(asSuccess);
  const look = () => isGone(() => getLiveDetail(options));
  async function remove() {
    const done = await Toast.showLoadingWhile(() => attempt(() => withLookup(request, look), '刪除失敗，請稍後再試'));
    if (!done) return;
    Toast.showSuccess('刪除成功');
    onDeleted();
  }
  Alert.alert('提示', '是否刪除本次預告？', [
    { text: '取消', style: 'cancel' },
    { text: '確認', onPress: remove },
  ]);
}
