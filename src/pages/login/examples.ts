import type { Examples } from '../route';
import type { LoginParams } from './routes';

export const examples: Examples<LoginParams> = {
  Login: undefined,
  authSign: undefined,
  forgetPassword: undefined,
  CountryPage: { callback: () => {} },
};
