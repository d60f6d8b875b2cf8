import { expect, test } from '../helpers/app';
import { centreOf, tapAt } from '../helpers/touch';

for (const pointer of ['mouse', 'finger'] as const) {
  test(`with a ${pointer}, a button that pays takes no press in its first moments`, async ({ app, page }) => {
    await page.clock.install();
    await app.open('kit', { section: 'Pressables' });
    const example = page.getByRole('region', { name: 'PressView' });
    const answer = example.getByRole('status');
    const button = example.getByRole('button', { name: 'no early press' });
    await expect(button).toBeEnabled();
    await page.clock.pauseAt(Date.now() + 60_000);
    await app.open('kit', { section: 'Tabs' });
    await expect(button).toBeHidden();

    // Taps the opened screen, then goes back.
    await tapAt(page, [195, 400], pointer);
    await app.pressBack();
    await expect(button).toBeVisible();
    const place = await centreOf(button);
    for (const pause of [0, 150, 150, 100]) {
      await page.clock.runFor(pause);
      await tapAt(page, place, pointer);
    }
    await page.clock.runFor(500);
    await expect(answer).toHaveText('0 presses');
    await tapAt(page, place, pointer);
    await page.clock.runFor(500);
    await expect(answer).toHaveText('1 presses');
  });
}
