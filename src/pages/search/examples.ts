import type { Examples } from '../route';
import type { SearchParams } from './routes';

export const examples: Examples<SearchParams> = {
  Search: { selectIndex: 3 },
  ShortVideoSearch: undefined,
};
