import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import type { NewsCategory } from '#/net/contract/items';
import type { ChannelPageHandle } from './channel';
import { takeRequestedChannel } from './requestedChannel';

interface Pager {
  show: (ID: number) => void;
  pageOf: (ID: number) => ChannelPageHandle | null | undefined;
}

/** On focus, switches to the channel that another screen has requested. */
export function useRequestedChannel(channels: NewsCategory[], { show, pageOf }: Pager) {
  const isFocused = useIsFocused();
  // The timer keeps running when the user leaves the screen, so that a new post still appears in its channel.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const follow = useEffectEvent(() => {
    const target = takeRequestedChannel(channels);
    if (!target) return;
    show(target.ID);
    // Waits until the channel's page is mounted, because the page's code may still be loading.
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
