import { useState } from 'react';
import { useIsVip } from '#/features/account';
import { useViewer } from '#/store/logins';

/** A feed loads when it is first shown. After a change of user or membership it reloads when it is shown again. */
export function useFeedStart(isActive: boolean) {
  const key = `${useViewer()} ${useIsVip()}`;
  const [shownFor, setShownFor] = useState<string>();
  if (isActive && shownFor !== key) setShownFor(key);
  return { key, enabled: shownFor === key };
}
