/** Scrolls through the kit page's list of 2,000 rows. */
export default async function measureList({ openApp }) {
  const { page, slowDown, scroll, memory, frameTime } = await openApp();
  await page.evaluate(() => globalThis.workbench.push('kit', { section: 'Lists' }));
  await page.getByRole('tab', { name: 'FlatList', exact: true }).click();
  const rows = page.getByText(/^第 \d+ 行/);
  await rows.first().waitFor();
  await slowDown();

  const stretch = () => scroll(9000);
  await stretch();
  const before = await memory();
  const frame = await frameTime(stretch);
  await stretch();
  await stretch();
  const growth = (await memory()) - before;

  return [
    `${await rows.count()} of 2,000 rows in the page, 95 % of the frames within ${frame.toFixed(0)} ms`,
    `memory ${(growth / 1e6).toFixed(1)} MB larger after three more stretches`,
  ];
}
