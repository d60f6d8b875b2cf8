import type { Routes } from '../route';

export type AboutParams = { about: undefined };

export const aboutRoutes: Routes<AboutParams> = {
  about: { title: '關於Kestro', screen: () => import('./AboutScreen') },
};
