import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { isShopUserPending } from '#/features/account';
import { isOwnProduct, keyOfMixed, loadCart } from '#/features/products';
import { STILL_LOADING, useHaveArrived, useInfinityList, useRequest } from '#/loading';
import { getLivePlayer } from '#/net/endpoints/live';
import { getHomeActivities, getItemsGatherMix } from '#/net/endpoints/mall';
import { useNetworkType } from '#/platform/connections/network';
import { reportError } from '#/platform/reportError';
import { useIsShopLogin } from '#/store/logins';
import { useShopSettings } from '#/store/selectors';
import { getSysconfigs } from '#/store/slices/userReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { quietly } from '#/utils/notices';

/** The shop service's number for the app; its website has another one. */
const PLATFORM = 2;

/** The data of the mall's home screen. Activities and lives also reload at each visit, since they change all the time. */
export function useMallHome() {
  const dispatch = useAppDispatch();
  const networkType = useNetworkType();
  const isLogin = useIsShopLogin();
  const isFocused = useIsFocused();
  const config = useShopSettings();
  const bestGatherId = config?.gather?.xcxHome;
  const pickGatherId = config?.pickGatherId;

  const activities = useRequest(() => getHomeActivities({ query: { platform: PLATFORM } }));
  const lives = useRequest(() => getLivePlayer({ query: { pageSize: 6, pageNo: 1, focus: 1 } }), {
    enabled: isFocused,
  });
  const picks = useRequest(
    () => getItemsGatherMix({ query: { pageNo: 1, pageSize: 6, gatherId: pickGatherId, needFile: 'allStock' } }),
    { key: pickGatherId },
  );
  const best = useInfinityList(
    async ({ query }) => {
      if (!config) {
        // They hold the list's id. A failure shows a retry button; a success changes the key, which loads the list.
        await dispatch(getSysconfigs());
        return [];
      }
      return getItemsGatherMix({ query: { ...query, gatherId: bestGatherId, needFile: 'allStock' } });
    },
    { key: [!!config, bestGatherId], pageSize: 5, keyOf: keyOfMixed },
  );

  // Only the user's profile tells whether to show the banner for new customers.
  const isProfilePending = useAppSelector(isShopUserPending);
  const hasArrived = useHaveArrived([activities, lives, picks, best, { isLoading: !config || isProfilePending }]);

  function refresh() {
    activities.refresh();
    picks.refresh();
    best.refresh();
  }
  function reloadBlocks() {
    lives.reload();
    activities.reload();
    picks.reload();
  }

  /** For the list's retry button. In an empty list it also reloads the blocks above, which have no such button. */
  function retry() {
    if (!best.rows.length) reloadBlocks();
    best.retry();
  }

  // Unlike `enabled`, joins a pending request, so that repeated presses and short visits do not discard its answer.
  const updateActivities = () => void quietly(activities.load).catch(reportError);
  useUpdateEffect(() => {
    if (isFocused) updateActivities();
  }, [isFocused]);

  // Whenever the login or the network changes, all may have changed. A phone's first report of its network counts, too.
  useUpdateEffect(() => {
    if (networkType === 'unknown') return;
    quietly(reloadBlocks);
    quietly(best.reload);
  }, [isLogin, networkType]);
  // Unlike the requests above, the cart does not load by itself at first.
  useEffect(() => {
    if (networkType !== 'unknown') loadCart({ showError: false }).catch(reportError);
  }, [isLogin, networkType]);

  return {
    blocks: hasArrived && {
      activities: activities.value ?? {},
      rooms: lives.value?.data ?? [],
      picks: picks.value?.filter(isOwnProduct) ?? [],
      onRefused: updateActivities,
    },
    best: { ...best.listProps, ...(!hasArrived && STILL_LOADING), onRefresh: refresh, onRetry: retry },
  };
}
