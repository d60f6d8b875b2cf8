import { type Ref, useImperativeHandle, useRef } from 'react';
import type { ListHandle } from '#/components';
import type { ChannelPageHandle } from './channel';

/** Implements `handleRefresh` of a channel page that consists of a list. Returns the props for that list. */
export function useListPage(ref: Ref<ChannelPageHandle> | undefined, refresh: () => void) {
  const list = useRef<ListHandle>(null);
  function handleRefresh() {
    list.current?.scrollToOffset({ offset: 0, animated: false });
    refresh();
  }
  useImperativeHandle(ref, () => ({ handleRefresh }));
  return { ref: list, onRefresh: handleRefresh };
}
