import type { Locator, Page } from '@playwright/test';
import type { ContentItem } from '#/net/contract/items';
import type { Sandbox } from '../../sandbox/server';
import { expect } from './app';

export const RECOMMEND = '/Recommend/GetItems';

/** The values of an item's `CategoryKind` and `ItemType`. */
export const CATEGORY_KIND = { headline: 1, microVideo: 2, news: 5 };
export const ITEM_TYPE = { article: 1, video: 2 } as const;

export const channel = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).first();

export async function showChannel(page: Page, name: string) {
  await channel(page, name).click();
  await expect(channel(page, name)).toHaveAttribute('aria-selected', 'true');
}

export const story = (ID: number, more?: Partial<ContentItem>): ContentItem => ({
  ID,
  // With the full stop, a search for story 1 does not find story 10.
  Title: `新聞 ${ID}。`,
  ItemType: ITEM_TYPE.article,
  CategoryID: 11,
  CategoryKind: CATEGORY_KIND.news,
  CategoryType: 1,
  Status: 2,
  UserID: 10002,
  UserName: '記者',
  PublishTime: 0,
  Resources: [],
  ...more,
});

/** Serves stories from 11 on, ten a page, but refuses the pages in `failing`. Returns the requested page numbers. */
export function serveStories(sandbox: Sandbox, { pages = 9, failing = new Set<number>() } = {}) {
  const asked: number[] = [];
  sandbox.answer(RECOMMEND, ({ body, usual }) => {
    const { Offset, RecommendKind } = body as { Offset: number; RecommendKind: number };
    const isForVideos = RecommendKind === 2;
    if (isForVideos) return usual();
    asked.push(Offset);
    if (failing.has(Offset)) return { Code: 1002, Msg: '服務繁忙' };
    return {
      Code: 1000,
      List: Array.from({ length: Offset > pages ? 0 : 10 }, (_, index) => story((Offset - 1) * 10 + index + 1)),
    };
  });
  return asked;
}

export const scrollTo = (page: Page, target: Locator) =>
  expect(async () => {
    await page.mouse.move(15, 500);
    if (await target.count()) await target.evaluate((element) => element.scrollIntoView({ block: 'center' }));
    else await page.mouse.wheel(0, 700);
    await expect(target).toBeInViewport({ timeout: 300 });
  }).toPass({ intervals: [50], timeout: 30_000 });
