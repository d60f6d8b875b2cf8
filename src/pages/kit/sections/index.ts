import { lazy } from 'react';

/** The kit's groups of components, in the order of their tabs. */
export const sections = {
  Overlays: lazy(() => import('./Overlays')),
  Pressables: lazy(() => import('./Pressables')),
  Pages: lazy(() => import('./Pages')),
  Images: lazy(() => import('./Images')),
  Lists: lazy(() => import('./Lists')),
  Pickers: lazy(() => import('./Pickers')),
  Forms: lazy(() => import('./Forms')),
  Tabs: lazy(() => import('./Tabs')),
  Payments: lazy(() => import('./Payments')),
  Mall: lazy(() => import('./Mall')),
  Comments: lazy(() => import('./Comments')),
  Cards: lazy(() => import('./Cards')),
  Sharing: lazy(() => import('./Sharing')),
  Publishing: lazy(() => import('./Publishing')),
  CloudFiles: lazy(() => import('./CloudFiles')),
  Uploads: lazy(() => import('./Uploads')),
  Web: lazy(() => import('./Web')),
  Players: lazy(() => import('./Players')),
  Charts: lazy(() => import('./Charts')),
};

export type SectionName = keyof typeof sections;
export const sectionNames = Object.keys(sections) as SectionName[];
