import type { Examples } from '../route';
import type { AdvertiserCreateParams } from './routes';

export const examples: Examples<AdvertiserCreateParams> = { advertiserCreate: undefined };
