import type { Examples } from '../route';
import type { FavoritesParams } from './routes';

export const examples: Examples<FavoritesParams> = {
  FavoritePage: undefined,
};
