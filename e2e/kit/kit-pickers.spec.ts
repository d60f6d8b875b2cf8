import type { Page } from '@playwright/test';
import { expect, test } from '../helpers/app';
import { press } from '../helpers/touch';

test.beforeEach(({ app }) => app.open('kit', { section: 'Pickers' }));

const choose = (page: Page, wheel: string, label: string) =>
  page.getByRole('listbox', { name: wheel }).getByRole('option', { name: label, exact: true }).click();

const chosen = (page: Page, label: string) => page.getByRole('option', { name: label, exact: true, selected: true });

test('a wheel turns by a click on a row, the mouse wheel, dragging and the keyboard', async ({ page }) => {
  const example = page.getByRole('region', { name: 'ModalPicker.picker' });
  const wheel = page.getByRole('listbox');
  const start = async () => {
    await example.getByRole('button', { name: 'from 遊戲' }).click();
    await expect(page.getByRole('dialog')).toBeFocused();
    // Waits until the sheet has stopped moving.
    await wheel.hover();
    const { x, y, height } = (await wheel.boundingBox())!;
    return { x: x + 50, y: y + height / 2, row: height / 5 };
  };

  await start();
  await wheel.getByRole('option', { name: '音樂' }).click();
  await expect(chosen(page, '音樂')).toBeVisible();
  await press(page, '確定');
  await expect(example.getByRole('status')).toHaveText('5');

  const { x, y, row } = await start();
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x, y + 2 * row, { steps: 3 });
  await page.mouse.up();
  await expect(chosen(page, '電商')).toBeVisible();
  await page.mouse.wheel(0, row);
  await expect(chosen(page, '教育')).toBeVisible();
  await wheel.press('ArrowUp');
  await expect(chosen(page, '電商')).toBeVisible();
  await press(page, '確定');
  await expect(example.getByRole('status')).toHaveText('2');

  await start();
  await page.mouse.click(x, 50);
  await expect(example.getByRole('status')).toHaveText('cancelled');
});

test('the date wheels offer real dates only', async ({ page }) => {
  const example = page.getByRole('region', { name: 'ModalDate.picker' });
  await example.getByRole('button', { name: 'a birthday' }).click();
  await expect(chosen(page, '31日')).toBeVisible();
  await choose(page, '月', '2月');
  await expect(chosen(page, '29日')).toBeVisible();
  await choose(page, '年', '2001年');
  await expect(chosen(page, '28日')).toBeVisible();
  await press(page, '確定');
  await expect(example.getByRole('status')).toHaveText(String(new Date('2001-02-28T00:00+08:00').getTime()));
});

test('a range of dates has to end after its start', async ({ page }) => {
  const example = page.getByRole('region', { name: 'ModalDate.picker' });
  const edit = async (name: string) => {
    await page.getByRole('radio', { name }).click();
    await expect(page.getByRole('radio', { name })).toBeChecked();
  };
  await example.getByRole('button', { name: 'two dates' }).click();
  await choose(page, '日', '31日');
  await expect(page.getByRole('radio', { name: '開始時間' })).toHaveText('2024-05-31');
  await press(page, '確定');
  await expect(page.getByText('開始時間等於結束時間')).toBeVisible();
  await edit('結束時間');
  await choose(page, '月', '3月');
  await press(page, '確定');
  await expect(page.getByText('開始時間需要小於結束時間')).toBeVisible();
  await edit('開始時間');
  await choose(page, '月', '3月');
  await choose(page, '日', '2日');
  await press(page, '確定');
  await expect(example.getByRole('status')).toHaveText('{"startDate":"2024-03-02","endDate":"2024-03-31"}');
});

test('a new sheet takes the place of the one that is open', async ({ page }) => {
  const example = page.getByRole('region', { name: 'ActionSheet.picker' });
  await example.getByRole('button', { name: 'icons' }).click();
  await expect(page.getByRole('button', { name: '支付寶' })).toBeVisible();
  await example.getByRole('button', { name: 'texts' }).dispatchEvent('click');
  await expect(page.getByRole('button', { name: '支付寶' })).toBeHidden();
  await page.getByRole('button', { name: '女' }).click();
  await expect(example.getByRole('status')).toHaveText('{"label":"女"}');
});
