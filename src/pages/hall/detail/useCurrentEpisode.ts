import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useIsVip } from '#/features/account';
import type { Resource } from '#/net/contract/hall';
import { useDelayed } from '#/utils/hooks/hooks';
import { historyIndex, needsVip } from './detailRules';
import { onVipAlert } from './prompts';

/** The current episode. At first it is the one at which the user stopped, or the first. */
export function useCurrentEpisode(resource: Resource) {
  const { Videos } = resource;
  const isVip = useIsVip();
  const isFocused = useIsFocused();
  const stoppedAt = historyIndex(resource);
  const start = { Videos, index: Math.max(stoppedAt, 0), mayOffer: stoppedAt < 0 };
  const [held, setHeld] = useState(start);
  if (held.Videos !== Videos) setHeld(start);

  const { index, mayOffer } = held;
  const isLocked = needsVip(Videos?.[index]) && !isVip;
  // If the first episode is for VIPs only, the membership is offered once.
  useDelayed(isLocked && mayOffer && isFocused, 0, () => {
    setHeld({ ...held, mayOffer: false });
    onVipAlert();
  });

  return {
    index,
    /** Undefined if the user may not watch it. */
    episode: isLocked ? undefined : Videos?.[index],
    choose: (at: number) => setHeld((now) => ({ ...now, index: at, mayOffer: false })),
  };
}
