import { expect, test } from '../helpers/app';
import { expectMoving } from '../helpers/video';

const players = [
  { name: 'LiveDetail', params: { ID: 1 }, path: '/LiveHandler/GetLiveByID' },
  { name: 'TVDetail', params: { index: 0 }, path: '/TVHandler/GetTV' },
  { name: 'HallDetailScreen', params: { CurrentID: 7 }, path: '/Screen/ScreenHandler/DetailResource' },
] as const;

for (const { name, params, path } of players) {
  test(`${name} shows that it loads, then that it failed, and plays after a press`, async ({ app, page, sandbox }) => {
    await page.clock.install();
    await app.signIn();
    const loading = page.getByRole('progressbar').first();
    const retry = page.getByRole('button', { name: '重試' });
    sandbox.answer(path, () => new Promise(() => {}));
    await app.open(name, params);
    await expect(loading).toBeVisible();
    await expect.poll(() => sandbox.requests(path)).toHaveLength(1);
    await expect(retry).toBeHidden();
    // Longer than a request may take.
    await page.clock.fastForward(20_000);
    await expect(retry).toBeVisible();
    await expect(loading).toBeHidden();

    sandbox.answer(path, ({ usual }) => usual());
    await retry.click();
    await expectMoving(page);
  });
}
