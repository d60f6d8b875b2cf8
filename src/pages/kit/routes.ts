import type { Routes } from '../route';
import type { SectionName } from './sections';

export type KitParams = {
  /** Shows the components of the UI kit in all their states; only the browser's test and development builds have it. */
  kit: { section?: SectionName } | undefined;
};

export const kitRoutes = (process.env.EXPO_PUBLIC_WORKBENCH && {
  kit: { title: 'UI kit', screen: () => import('./KitScreen'), isPublic: true },
}) as Routes<KitParams>;
