import dayjs from 'dayjs';
import { Alert, Toast } from '#/components';
import { LIVE_KIND } from '#/features/liveRoom';
import type { LiveKind } from '#/net/contract/liveRooms';
import { deleteLive } from '#/net/endpoints/live';
import { ignoreError } from '#/platform/ignoreError';

export const KINDS = [
  { kind: LIVE_KIND.entertainment, label: '娛樂直播' },
  { kind: LIVE_KIND.shop, label: '電商直播' },
];

export const pushRoomOf = (kind: LiveKind) => (kind === LIVE_KIND.shop ? 'livePusher' : 'livePusherGift');

export const formatLiveTime = (time: string | number | undefined) =>
  time ? dayjs(time).format('YYYY/MM/DD HH:mm') : '';

export function askToDeleteNotice(id: number, onDeleted: () => void) {
  async function remove() {
    await deleteLive({ params: { id } });
    Toast.showSuccess('刪除成功');
    onDeleted();
  }
  Alert.alert('提示', '是否刪除本次預告？', [
    { text: '取消', style: 'cancel' },
    { text: '確認', onPress: () => remove().catch(ignoreError) },
  ]);
}
