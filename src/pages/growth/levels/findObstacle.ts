/** The first reason why the user cannot buy a partner level, apart from its price. */
export function findObstacle(level: number, userLevel: number, inviterCode: string | undefined) {
  if (level !== userLevel + 1) return 'order';
  return inviterCode ? undefined : 'inviter';
}
