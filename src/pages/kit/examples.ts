import type { Examples } from '../route';
import type { KitParams } from './routes';

export const examples: Examples<KitParams> = { kit: undefined, kitPlayer: { player: 'VodPlayer' } };
