import type { Examples } from '../route';
import type { AboutParams } from './routes';

export const examples: Examples<AboutParams> = {
  about: undefined,
};
