import { type ReactNode, useState } from 'react';
import { PageView, statusOf } from '#/components';
import { loadUserInfo } from '#/features/account';
import { useRequest } from '#/loading';
import { useUserInfo } from '#/store/selectors';
import { useAppDispatch } from '#/store/store';

/** Opens a screen once the user's record has loaded, so that no member is taken for an ordinary user. */
export function UserGate({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const isKnown = useUserInfo().ID !== undefined;
  const [isOpen, setIsOpen] = useState(isKnown);
  if (isKnown && !isOpen) setIsOpen(true);
  const { isLoading, reason, reload } = useRequest(() => dispatch(loadUserInfo()), { enabled: !isOpen });
  if (isOpen) return children;
  // An answer without a record counts as a failure, too.
  return <PageView statusObj={statusOf({ value: undefined, isLoading, hasFailed: !isLoading, reason, reload })} />;
}
