interface Purchase {
  /** The level asked for. */
  level: number;
  /** Hundredths of a gold coin, as `gold`. */
  fee: number;
  gold: number;
  userLevel: number;
  /** Of the person who has recommended the app to the user. */
  inviterCode: string | undefined;
}

export type Obstacle = 'gold' | 'order' | 'inviter';

/** The first thing that keeps the user from a level. */
export function findObstacle({ level, fee, gold, userLevel, inviterCode }: Purchase): Obstacle | undefined {
  if (gold < fee) return 'gold';
  if (level !== userLevel + 1) return 'order';
  return inviterCode ? undefined : 'inviter';
}
