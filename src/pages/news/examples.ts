import type { Examples } from '../route';
import type { NewsParams } from './routes';

export const examples: Examples<NewsParams> = { MyChannel: undefined };
