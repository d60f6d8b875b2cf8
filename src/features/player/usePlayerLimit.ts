import { useEffect, useEffectEvent } from 'react';

const players = new Set<{ isCovered: boolean; release: () => void }>();

/**
 * Phones have few video decoders, and a visible pager uses three. So a player covered by another screen is released
 * when the screen in front needs decoders.
 */
export function usePlayerLimit(isCovered: boolean, onRelease: () => void) {
  const release = useEffectEvent(onRelease);
  useEffect(() => {
    const player = { isCovered, release: () => release() };
    players.add(player);
    const covered = [...players].filter((one) => one.isCovered);
    if (covered.length < players.size) covered.forEach((one) => one.release());
    return () => void players.delete(player);
  }, [isCovered]);
}
