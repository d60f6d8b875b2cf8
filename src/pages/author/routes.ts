import type { Routes } from '../route';

export type AuthorParams = {
  MySubscription: object | undefined;
  Ip: object | undefined;
};

export const authorRoutes: Routes<AuthorParams> = {
  MySubscription: { title: '我的關註' },
  Ip: { title: '自媒體詳情', isPublic: true },
};
