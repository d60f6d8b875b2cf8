import { lazy } from 'react';

/** One file of `sections` for each group of components, in the order of the tabs. */
export const sections = {
  Overlays: lazy(() => import('./sections/Overlays')),
  Pressables: lazy(() => import('./sections/Pressables')),
  Pages: lazy(() => import('./sections/Pages')),
  Images: lazy(() => import('./sections/Images')),
  Lists: lazy(() => import('./sections/Lists')),
  Pickers: lazy(() => import('./sections/Pickers')),
  Forms: lazy(() => import('./sections/Forms')),
  Tabs: lazy(() => import('./sections/Tabs')),
  Payments: lazy(() => import('./sections/Payments')),
  Sharing: lazy(() => import('./sections/Sharing')),
  Publishing: lazy(() => import('./sections/Publishing')),
  Uploads: lazy(() => import('./sections/Uploads')),
  Web: lazy(() => import('./sections/Web')),
  Charts: lazy(() => import('./sections/Charts')),
};

export type SectionName = keyof typeof sections;
export const sectionNames = Object.keys(sections) as SectionName[];
