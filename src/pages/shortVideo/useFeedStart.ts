import { useState } from 'react';
import { useIsVip } from '#/features/account';
import { useViewer } from '#/features/shortVideo';

/** A feed loads when it is first shown, and begins anew for another user or membership when it is next shown. */
export function useFeedStart(isActive: boolean) {
  const key = `${useViewer()} ${useIsVip()}`;
  const [shownFor, setShownFor] = useState<string>();
  if (isActive && shownFor !== key) setShownFor(key);
  return { key, enabled: shownFor === key };
}
