import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { NewsCategory } from '#/net/contract/items';
import type { ChannelPageHandle } from './channel';
import { takeRequestedChannel } from './requestedChannel';

interface Pager {
  show: (ID: number) => void;
  pageOf: (ID: number) => ChannelPageHandle | null | undefined;
}

/** Shows the channel that another screen has requested, whenever the tab gets focus. */
export function useRequestedChannel(channels: NewsCategory[], { show, pageOf }: Pager) {
  const isFocused = useIsFocused();
  const follow = useEffectEvent(() => {
    const target = takeRequestedChannel(channels);
    if (!target) return;
    show(target.ID);
    let timer: ReturnType<typeof setTimeout>;
    // A page that has never been shown has to fetch its code first.
    const actLater = () => {
      timer = setTimeout(() => {
        const page = pageOf(target.ID);
        if (page) target.act(page);
        else actLater();
      }, target.delay);
    };
    actLater();
    return () => clearTimeout(timer);
  });
  useEffect(() => (isFocused ? follow() : undefined), [isFocused]);
}
