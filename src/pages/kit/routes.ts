import type { Routes } from '../route';
import type { PlayerName } from './players/PlayerScreen';
import type { SectionName } from './sections';

export type KitParams = {
  /** The UI kit's components in all their states. */
  kit: { section?: SectionName } | undefined;
  kitPlayer: { player: PlayerName };
};

/** Only test and development builds contain these screens. In a release this is undefined and adds no routes. */
export const kitRoutes = (process.env.EXPO_PUBLIC_WORKBENCH && {
  kit: { title: 'UI kit', screen: () => import('./KitScreen'), isPublic: true },
  kitPlayer: { title: 'Players', screen: () => import('./players/PlayerScreen'), isPublic: true },
}) as Routes<KitParams>;
