import { getTypeList } from './tabs';

const category = (ID: number, Name: string, CategoryKind: number) => ({ ID, Name, CategoryKind, CategoryType: 1 });
const CATEGORIES = [category(22, '資訊', 5), category(4, '微視頻', 2), category(3, '微頭條', 1)];

test.each([
  [1, CATEGORIES, '22 資訊 articles, 4 微視頻 videos, 3 微頭條 posts'],
  [undefined, CATEGORIES, '22 資訊 articles, 4 微視頻 videos, 3 微頭條 posts'],
  [2, CATEGORIES, '22 資訊 articles, 4 微視頻 articles, 3 微頭條 articles'],
  [1, [], '0 微頭條 posts, 0 微視頻 videos'],
  [2, undefined, '3 微頭條 posts'],
  [undefined, [], '3 微頭條 posts'],
])('an account of type %s has its tabs', (accountType, categories, tabs) => {
  const shown = getTypeList(accountType, categories).map(({ title, shows, category: { CategoryID } }) =>
    [CategoryID, title, shows].join(' '),
  );
  expect(shown.join(', ')).toBe(tabs);
});
