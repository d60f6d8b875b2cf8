interface Purchase {
  /** The level to buy. */
  level: number;
  userLevel: number;
  /** The invite code of the person who recommended the app. */
  inviterCode: string | undefined;
}

export type Obstacle = 'order' | 'inviter';

/** The first reason why the user cannot buy a level, apart from its price. */
export function findObstacle({ level, userLevel, inviterCode }: Purchase): Obstacle | undefined {
  if (level !== userLevel + 1) return 'order';
  return inviterCode ? undefined : 'inviter';
}
