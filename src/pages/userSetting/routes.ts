import type { Routes } from '../route';

export type UserSettingParams = { UserSetting: undefined };

export const userSettingRoutes: Routes<UserSettingParams> = {
  UserSetting: { title: '用戶設置', screen: () => import('./UserSettingScreen') },
};
