import { useEffect, useEffectEvent, useState } from 'react';
import { useIsVip } from '#/features/account';
import type { VideoPagerProps } from '#/features/shortVideo';
import { useViewer } from '#/store/logins';

/** A key that changes with the user and with their membership, but not when the user's record loads. */
function useRightsKey() {
  const viewer = useViewer();
  const isVip = useIsVip();
  const [last, setLast] = useState({ viewer, isVip, membershipChanges: 0 });
  if (last.viewer !== viewer || last.isVip !== isVip) {
    // `isVip` is undefined until the user's record has loaded, which is no change. Another viewer changes the key anyway.
    const hasChanged = last.viewer === viewer && last.isVip !== undefined;
    setLast({ viewer, isVip, membershipChanges: last.membershipChanges + (hasChanged ? 1 : 0) });
  }
  return `${viewer} ${last.membershipChanges}`;
}

/** The options that load a feed when it is first shown, and reload it after a change of user or membership. */
export function useFeedStart(isActive: boolean) {
  const key = useRightsKey();
  /** The key for which the feed was last shown. After a change, a hidden feed waits until it is shown again. */
  const [shownFor, setShownFor] = useState<string>();
  if (isActive && shownFor !== key) setShownFor(key);
  return { key, enabled: shownFor === key };
}

type Refillable = Pick<VideoPagerProps<unknown>, 'rows' | 'isLoading' | 'onRefresh'>;

/** Reloads an empty feed when its tab is selected again, as the user may have followed somebody meanwhile. */
export function useRefill(isActive: boolean, { rows, isLoading, onRefresh }: Refillable) {
  const refill = useEffectEvent(() => {
    if (!rows.length && !isLoading) onRefresh?.();
  });
  useEffect(() => {
    if (isActive) refill();
  }, [isActive]);
}
