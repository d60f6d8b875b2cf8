import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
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
  // Not ended by a look at another screen: a list that was to show a new post would go on without it.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const follow = useEffectEvent(() => {
    const target = takeRequestedChannel(channels);
    if (!target) return;
    show(target.ID);
    // A page that has never been shown has to fetch its code first.
    const actLater = () => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => {
        const page = pageOf(target.ID);
        if (page) target.act(page);
        else actLater();
      }, target.delay);
    };
    actLater();
  });
  useEffect(() => {
    if (isFocused) follow();
  }, [isFocused]);
  useEffect(() => () => clearTimeout(timer.current), []);
}
