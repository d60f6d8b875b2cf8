import type { Examples } from '../route';
import type { UserSettingParams } from './routes';

export const examples: Examples<UserSettingParams> = {
  UserSetting: undefined,
};
