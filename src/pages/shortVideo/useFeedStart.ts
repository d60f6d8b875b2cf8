import { useState } from 'react';
import { useIsVip } from '#/features/account';
import { useViewer } from '#/store/logins';

/** The options that load a feed when it is first shown, and reload it after a change of user or membership. */
export function useFeedStart(isActive: boolean) {
  const key = `${useViewer()} ${useIsVip()}`;
  const [shownFor, setShownFor] = useState<string>();
  if (isActive && shownFor !== key) setShownFor(key);
  return { key, enabled: shownFor === key };
}
