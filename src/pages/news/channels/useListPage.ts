import { type Ref, useImperativeHandle, useRef } from 'react';
import type { ListHandle } from '#/components';
import type { ChannelPageHandle } from './channel';

/** Implements a channel page's `handleRefresh` for a list. Returns the list's ref. */
export function useListPage(ref: Ref<ChannelPageHandle> | undefined, refresh: () => void) {
  const list = useRef<ListHandle>(null);
  function handleRefresh() {
    list.current?.scrollToOffset({ offset: 0, animated: false });
    refresh();
  }
  useImperativeHandle(ref, () => ({ handleRefresh }));
  return { ref: list, onRefresh: handleRefresh };
}
