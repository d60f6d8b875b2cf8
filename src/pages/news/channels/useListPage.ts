import { type Ref, useImperativeHandle, useRef } from 'react';
import type { ListHandle } from '#/components';
import type { ChannelPageHandle } from './channel';

/** Makes a list a channel's page; the answer goes to the list. */
export function useListPage(ref: Ref<ChannelPageHandle> | undefined, refresh: () => void) {
  const list = useRef<ListHandle>(null);
  function handleRefresh() {
    list.current?.scrollToOffset({ offset: 0, animated: false });
    refresh();
  }
  useImperativeHandle(ref, () => ({ handleRefresh }));
  return { ref: list, onRefresh: handleRefresh };
}
