import { useEffect, useEffectEvent } from 'react';

const players = new Set<{ isCovered: boolean; release: () => void }>();

/**
 * Phones have few decoders, and the pager in front takes three. So a covered pager keeps its one player only until
 * another pager plays.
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
