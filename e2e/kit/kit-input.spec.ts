import { expect, test } from '../helpers/app';
import { centreOf, drag, pressTogether, slide } from '../helpers/touch';

test('quick taps count as one, the Enter key presses, and a button may keep the keyboard', async ({ app, page }) => {
  await app.open('kit', { section: 'Pressables' });
  const example = page.getByRole('region', { name: 'PressView' });
  const answer = example.getByRole('status');
  await app.stopClock();
  // Each tap comes within the 100 ms of debounce after the last one.
  for (let tap = 0; tap < 3; tap++) {
    await example.getByRole('button', { name: 'bounce' }).dispatchEvent('click');
    await page.clock.runFor(60);
  }
  await page.clock.runFor(100);
  await page.clock.resume();
  await expect(answer).toHaveText('1 presses');
  await example.getByRole('button', { name: 'disable' }).click({ force: true });
  await example.getByRole('button', { name: 'dim' }).press('Enter');
  await expect(answer).toHaveText('2 presses');

  const field = example.getByRole('textbox');
  await field.focus();
  await example.getByRole('button', { name: 'keep keyboard' }).click();
  await expect(answer).toHaveText('3 presses');
  await expect(field).toBeFocused();
  await example.getByRole('button', { name: 'bounce' }).click();
  await expect(answer).toHaveText('4 presses');
  await expect(field).not.toBeFocused();
});

test('a text field gives its trimmed text and goes back to its default', async ({ app, page }) => {
  await app.open('kit', { section: 'Forms' });
  const example = page.getByRole('region', { name: 'TextInput' });
  const field = example.getByRole('textbox');
  await field.fill('  新聞 ');
  await example.getByRole('button', { name: 'value', exact: true }).click();
  await expect(example.getByRole('status')).toHaveText('"新聞"');
  await example.getByRole('button', { name: 'clear' }).click();
  await expect(field).toHaveValue('我的標題');
});

test('the verification takes a swipe to the far end or an arrow key, each time anew', async ({ app, page }) => {
  await app.open('kit', { section: 'Forms' });
  const example = page.getByRole('region', { name: 'VerifyModal' });
  const knob = page.getByRole('slider');
  for (const times of [1, 2]) {
    await example.getByRole('button', { name: 'handleVisible' }).click();
    await slide(page, 150);
    await slide(page);
    await expect(example.getByRole('status')).toHaveText(`${times} times verified`);
    await expect(knob).toBeHidden();
  }
  await example.getByRole('button', { name: 'handleVisible' }).click();
  await knob.press('ArrowRight');
  await expect(example.getByRole('status')).toHaveText('3 times verified');
  await expect(knob).toBeHidden();
  // The slider captcha belongs to its screen, so another screen covers it.
  await example.getByRole('button', { name: 'handleVisible' }).click();
  await expect(knob).toBeVisible();
  await app.open('kit', { section: 'Tabs' });
  await expect(knob).toBeHidden();
});

test('a finger slides to verify, and its swipe does not lead out of the screen', async ({ app, page }) => {
  await page.clock.install();
  await app.open('kit', { section: 'Forms' });
  await expect(page.locator('html')).toHaveCSS('overscroll-behavior-x', 'none');
  await page.getByRole('button', { name: 'handleVisible' }).tap();
  const knob = page.getByRole('slider');
  await knob.hover();
  const { x, y } = (await knob.boundingBox())!;
  await drag(page, [x + 20, y + 20], [385, y + 26]);
  await expect(page.getByText('1 times verified')).toBeVisible();
  // Nor does a swipe on the page itself, once the captcha has closed.
  await drag(page, [120, 300], [380, 305]);
  await app.letTimePass();
  expect(await app.routeName()).toBe('kit');
});

test('a chosen tab comes to the middle, and a double tap refreshes it', async ({ app, page }) => {
  await page.clock.install();
  await app.open('kit', { section: 'Tabs' });
  const example = page.getByRole('region', { name: 'TabBarSpace' });
  const tab = example.getByRole('tab', { name: '科技' });
  await tab.click();
  await expect(tab).toHaveAttribute('aria-selected', 'true');
  const middle = page.viewportSize()!.width / 2;
  await expect.poll(async () => Math.abs((await centreOf(tab))[0] - middle)).toBeLessThan(25);
  await app.letTimePass();
  await tab.click();
  await app.letTimePass();
  await expect(example.getByRole('status')).toBeHidden();
  await pressTogether(tab, tab);
  await expect(example.getByRole('status')).toHaveText('refresh 科技');
});

test('a small button takes presses beside it', async ({ app, page }) => {
  await app.open('kit', { section: 'Images' });
  const example = page.getByRole('region', { name: 'MenuOption' });
  const button = example.getByRole('button');
  await button.click({ position: { x: 20, y: -6 }, force: true });
  await expect(example.getByRole('status')).toHaveText('1');
});
