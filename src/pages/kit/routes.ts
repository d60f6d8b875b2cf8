import type { Routes } from '../route';
import type { PlayerName } from './players/PlayerScreen';
import type { SectionName } from './sections';

export type KitParams = {
  /** Shows the components of the UI kit in all their states; only the browser's test and development builds have it. */
  kit: { section?: SectionName } | undefined;
  kitPlayer: { player: PlayerName };
};

export const kitRoutes = (process.env.EXPO_PUBLIC_WORKBENCH && {
  kit: { title: 'UI kit', screen: () => import('./KitScreen'), isPublic: true },
  kitPlayer: { title: 'Players', screen: () => import('./players/PlayerScreen'), isPublic: true },
}) as Routes<KitParams>;
