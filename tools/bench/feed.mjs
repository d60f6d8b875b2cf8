import { lengthenFeed } from './shared/longFeed.mjs';
import { scrollThrough } from './shared/scrolling.mjs';

const ENTRIES = 500;
const PAGE_SIZE = 10;
const NEWS = 5;

/** Scrolls through 500 entries of the first tab's feed and further, which loads more pages. */
export default async function measureFeed({ sandbox, openApp }) {
  lengthenFeed(sandbox);
  const loaded = () =>
    PAGE_SIZE * sandbox.requests('/Recommend/GetItems').filter(({ body }) => body.CategoryKind === NEWS).length;

  const phone = await openApp();
  const cards = phone.page.getByRole('button', { name: '不感興趣', exact: true });
  await cards.first().waitFor();
  await phone.slowDown();
  const lines = await scrollThrough(phone, () => loaded() >= ENTRIES);
  return [...lines, `${await cards.count()} of ${loaded()} entries in the page`];
}
