/** Opens a tab of the short videos. Tabs of the news with the same names stay visible for a moment. */
export async function openShortVideos({ page }, kind) {
  await page.getByText('短視頻', { exact: true }).click();
  const bar = page.getByRole('tablist').filter({ has: page.getByRole('tab', { name: '短劇' }) });
  await bar.getByRole('tab', { name: kind }).click();
}
