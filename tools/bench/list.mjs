import { scrollThrough } from './shared/scrolling.mjs';

/** Scrolls through the list of 2,000 rows on the UI kit's page. */
export default async function measureList({ openApp }) {
  const phone = await openApp();
  await phone.page.evaluate(() => globalThis.workbench.push('kit', { section: 'Lists' }));
  await phone.page.getByRole('tab', { name: 'FlatList', exact: true }).tap();
  const rows = phone.page.getByText(/^第 \d+ 行/);
  await rows.first().waitFor();
  await phone.slowDown();
  const lines = await scrollThrough(phone);
  return [...lines, `${await rows.count()} of 2,000 rows in the page`];
}
