import type { Routes } from '../route';

export interface LoginParams {
  Login: undefined;
  authSign: undefined;
  forgetPassword: undefined;
  /** `callback` receives the selected country code without its plus sign. */
  CountryPage: { callback?: (code: string) => void } | undefined;
}

export const loginRoutes: Routes<LoginParams> = {
  Login: { title: '登錄', screen: () => import('./LoginScreen'), isPublic: true },
  authSign: { title: '註冊', screen: () => import('./AuthSignScreen'), isPublic: true },
  forgetPassword: { title: '找回密碼', screen: () => import('./ForgetPasswordScreen'), isPublic: true },
  CountryPage: { title: '選擇地區', screen: () => import('./CountryScreen'), isPublic: true },
};
