import type { CorissaEntry } from '#/net/contract/items';
import type { Basis } from '../basis';
import { newsCategories } from './categories';
import { createItems } from './items';

/** Popular search terms. A test checks that each has results in every tab of both searches. */
const HOT_WORDS = ['香港', '行山', '廚房', '電影', '貓', '醫生', '手機', '深夜', '旅行', '茶'];

/** `face` is the number of the contestant's portrait. */
const CONTESTANTS: [name: string, face: number, about: string, quote: string][] = [
  ['葉芷晴', 42, '24 歲 · 兒科護士', '站上舞台之前，我是一名護士。謝謝每一張票。'],
  ['方樂瑤', 4, '22 歲 · 大提琴手', '琴盒上貼滿了每一場演出的日期，今晚也會貼上。'],
  ['蘇婉婷', 10, '26 歲 · 小學教師', '學生說，老師要抬頭挺胸。我聽了他們的話。'],
  ['程思敏', 74, '25 歲 · 衝浪教練', '跌倒是課程的一部分，爬起來才是表演。'],
  ['鍾雅文', 88, '23 歲 · 法律系學生', '我喜歡把話說清楚，也喜歡把笑話說好。'],
  ['戴欣妍', 12, '27 歲 · 麵包師傅', '凌晨三點起床的人，最懂得什麼叫閃閃發亮。'],
];

const contestants = (url: string) =>
  CONTESTANTS.map(([Name, face, about, quote], index): CorissaEntry & { about: string; quote: string } => ({
    ID: index + 1,
    Name,
    about,
    quote,
    AreaPlayerImage: `${url}/pictures/contestant/${face}.webp`,
  }));

/** Creates the items, and sets each author's numbers of works and likes to match. */
function createWorks(basis: Basis) {
  const items = createItems(basis);
  for (const { info } of basis.users) {
    const works = items.filter(({ UserID }) => UserID === info.ID);
    info.HeadLineCount = works.length;
    info.GetlikeCount = works.reduce((sum, { LikeNum = 0 }) => sum + LikeNum, 0);
  }
  return items;
}

export const contentRecords = (basis: Basis) => ({
  items: createWorks(basis),
  newsCategories,
  hotWords: HOT_WORDS.map((Content) => ({ Content })),
  contestants: contestants(basis.url),
});
