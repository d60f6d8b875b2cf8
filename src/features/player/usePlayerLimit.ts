import { useEffect, useEffectEvent } from 'react';

const players = new Set<{ isCovered: boolean; release: () => void }>();

/**
 * Releases the players that are covered by another screen as soon as a visible player needs a decoder. Phones have few
 * of them, and a pager of short videos uses three.
 */
export function usePlayerLimit(isCovered: boolean, onRelease: () => void) {
  const release = useEffectEvent(onRelease);
  useEffect(() => {
    const player = { isCovered, release };
    players.add(player);
    const all = [...players];
    if (all.some((one) => !one.isCovered)) all.filter((one) => one.isCovered).forEach((one) => one.release());
    return () => void players.delete(player);
  }, [isCovered]);
}
