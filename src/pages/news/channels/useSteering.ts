import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { NewsCategory } from '#/net/contract/items';
import type { ChannelPageHandle } from './channel';
import { takeSteer } from './steering';

interface Pager {
  show: (ID: number) => void;
  pageOf: (ID: number) => ChannelPageHandle | null | undefined;
}

/** Turns to the channel that another screen has asked for, whenever the tab comes to the front. */
export function useSteering(channels: NewsCategory[], { show, pageOf }: Pager) {
  const isFocused = useIsFocused();
  const steer = useEffectEvent(() => {
    const target = takeSteer(channels);
    if (!target) return;
    show(target.ID);
    let timer: ReturnType<typeof setTimeout>;
    // A page that has never been shown has to fetch its code first.
    const tellLater = () => {
      timer = setTimeout(() => {
        const page = pageOf(target.ID);
        if (page) target.tell(page);
        else tellLater();
      }, target.delay);
    };
    tellLater();
    return () => clearTimeout(timer);
  });
  useEffect(() => (isFocused ? steer() : undefined), [isFocused]);
}
