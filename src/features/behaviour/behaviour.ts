import { buildConfig } from '#/config/buildConfig';
import { setLiveTaskCacheStatus } from '#/features/tasks';
import type { ItemBehavior } from '#/net/contract/tasks';
import { handleUserBehavior, postBHVStat } from '#/net/endpoints/tasks';
import { isSuccess } from '#/net/returnCodes';
import { reportError } from '#/platform/reportError';
import { encrypt_with_aes } from '#/utils/files/aes';
import { notices } from '#/utils/notices';

/** Signs a report by encrypting its JSON text, in which the order of the fields matters. */
const sign = <Report extends object>(report: Report) => ({
  Code: encrypt_with_aes(JSON.stringify(report), buildConfig.AES_KEY),
  ...report,
});

/** Reports an action on an item; the earned points are passed to `onScore`. */
export function BHVStat(
  ItemID: ItemBehavior['ItemID'],
  BhvType: ItemBehavior['BhvType'],
  ItemType?: ItemBehavior['ItemType'],
  onScore?: (score: number) => void,
  onError?: (error: unknown) => void,
) {
  postBHVStat({ body: sign({ ItemID, BhvType, ItemType }), showError: false }).then(
    (answer) => onScore?.((isSuccess(answer) && answer.GetScore) || 0),
    (error: unknown) => onError?.(error),
  );
}

/** Seconds of viewing between two reports of "browsing". */
export const getBrowseDuration = (itemType = '') => (['microVideo', 'news', 'video'].includes(itemType) ? 30 : 15);

interface WatchedLive {
  /** Watched time in minutes. */
  watchLiveDuration: number | string;
  navigation: { push(route: 'task'): void };
  callback?: () => void;
}

/** Reports that the user has completed today's task of watching live broadcasts. */
export async function onUserBehavior({ watchLiveDuration, navigation, callback }: WatchedLive) {
  const body = sign({ BhvType: 'WatchLive' as const });
  const answer = await handleUserBehavior({ body, showError: false }).catch(reportError);
  if (!isSuccess(answer)) return;
  callback?.();
  setLiveTaskCacheStatus(false);
  notices.alert('溫馨提示', `今日已完成观看直播${watchLiveDuration}分钟任务`, [
    { text: '知道了', style: 'cancel' },
    {
      text: '查看任務',
      onPress() {
        navigation.push('task');
        // The task may have been loaded again meanwhile, still as an open one.
        setLiveTaskCacheStatus(false);
      },
    },
  ]);
}
