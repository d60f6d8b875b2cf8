import type { Examples } from '../route';
import type { TvParams } from './routes';

export const examples: Examples<TvParams> = { TVDetail: { tvInfo: { ID: 1 }, index: 0 } };
