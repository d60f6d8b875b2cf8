import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useIsVip } from '#/features/account';
import type { Resource } from '#/net/contract/hall';
import { useDelayed } from '#/utils/hooks/hooks';
import { historyIndex, needsVip } from './detailRules';
import { onVipAlert } from './prompts';

/** The current episode; defaults to the last watched one, or else the first. */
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
    /** Undefined if the user is not allowed to watch the episode. */
    episode: isLocked ? undefined : Videos?.[index],
    choose: (at: number) => setHeld((now) => ({ ...now, index: at, mayOffer: false })),
  };
}
