interface Purchase {
  /** The level to buy. */
  level: number;
  /** The price in hundredths of a gold coin, like `gold`. */
  fee: number;
  gold: number;
  userLevel: number;
  /** The invite code of the person who recommended the app. */
  inviterCode: string | undefined;
}

export type Obstacle = 'gold' | 'order' | 'inviter';

/** The first reason why the user cannot buy a level. */
export function findObstacle({ level, fee, gold, userLevel, inviterCode }: Purchase): Obstacle | undefined {
  if (gold < fee) return 'gold';
  if (level !== userLevel + 1) return 'order';
  return inviterCode ? undefined : 'inviter';
}
