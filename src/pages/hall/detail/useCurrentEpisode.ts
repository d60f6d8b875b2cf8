import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useIsVip } from '#/features/account';
import type { Resource } from '#/net/contract/hall';
import { useDelayed } from '#/utils/hooks/hooks';
import { historyIndex, needsVip } from './detailRules';
import { onVipAlert } from './prompts';

/** Each load of the episodes begins where the user stopped, else with the first. */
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
  // A first episode that is closed to the user offers the membership once, and not over another screen.
  useDelayed(isLocked && mayOffer && isFocused, 0, () => {
    setHeld({ ...held, mayOffer: false });
    onVipAlert();
  });

  return {
    index,
    /** Nothing while it is closed to the user. */
    episode: isLocked ? undefined : Videos?.[index],
    choose: (at: number) => setHeld((now) => ({ ...now, index: at, mayOffer: false })),
  };
}
