import type { Routes } from '../route';

export type UserSettingParams = { UserSetting: undefined };

export const userSettingRoutes: Routes<UserSettingParams> = {
  UserSetting: { title: '我的設置', screen: () => import('./UserSettingScreen') },
};
