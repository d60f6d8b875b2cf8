import { expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';
import { bodiesOf } from '../helpers/requests';
import { press } from '../helpers/touch';

test.beforeEach(({ app }) => app.signIn());

test('two presses save the first address once, as the default one', async ({ app, page, sandbox }) => {
  sandbox.world.users[0]!.receivers = [];
  await app.open('selfProductAddress');
  await expect(page.getByText('空空如也')).toBeVisible();
  await press(page, '新增地址');
  await page.getByLabel('收貨人').fill(' 陳大文 ');
  await page.getByLabel('手機號碼').fill('02-2345-6789#12');
  await press(page, '保存');
  await expect(page.getByText('請選擇正確的地區')).toBeVisible();
  await page.getByRole('button', { name: '請選擇 省-市-區' }).click();
  await press(page, '確定');
  await page.getByLabel('詳細地址').fill('皇后大道中 1 號');

  const defaultSwitch = page.getByRole('switch', { name: '設置為默認地址' });
  await defaultSwitch.click();
  await expect(page.getByText('當前地址只能為默認地址')).toBeVisible();
  await expect(defaultSwitch).toBeChecked();
  const release = holdAnswers(sandbox, 'GET /c/receivers');
  await page.getByRole('button', { name: '保存' }).dblclick();
  await expect.poll(() => app.routeName()).toBe('selfProductAddress');
  await expect(page.getByText('空空如也')).toBeHidden();
  release();
  await expect(page.getByText('香港特別行政區香港島中西區皇后大道中 1 號')).toBeVisible();
  await expect(page.getByText('默認', { exact: true })).toBeVisible();
  expect(bodiesOf(sandbox, 'POST /c/receivers')).toEqual([
    { name: '陳大文', phonenum: '0223456789#12', regionId: 810101, address: '皇后大道中 1 號', isDefault: 1 },
  ]);
});

test('an address can be changed, made the default one and deleted after failures', async ({ app, page, sandbox }) => {
  await app.open('selfProductAddress');
  await page.getByRole('button', { name: '編輯' }).nth(2).click();
  // The number has 11 digits, the maximum: the 9 is refused, and "Delete" removes the first digit.
  for (const key of ['Home', '9', 'Delete']) await page.getByLabel('手機號碼').press(key);
  await expect(page.getByLabel('手機號碼')).toHaveValue('3812345678');
  await page.getByLabel('收貨人').fill('林小姐');
  await page.getByRole('button', { name: /深圳市/ }).click();
  await page.getByRole('radio', { name: '香港特別行政區' }).click();
  await press(page, '確定');
  await page.getByLabel('詳細地址').fill('皇后大道中 1 號');
  await page.getByRole('switch', { name: '設置為默認地址' }).click();
  sandbox.answer('PUT /c/receivers/:id', { message: '地址過長' }, { status: 400 });
  await press(page, '保存');
  await expect(page.getByText('地址過長')).toBeVisible();
  expect(await app.routeName()).toBe('selfProductAddressEdit');

  sandbox.answer('PUT /c/receivers/:id', ({ usual }) => usual());
  const release = holdAnswers(sandbox, 'GET /c/receivers');
  await press(page, '保存');
  await expect.poll(() => app.routeName()).toBe('selfProductAddress');
  release();
  await expect(page.getByText('林小姐')).toBeVisible();
  await expect(page.getByText('香港特別行政區香港島中西區皇后大道中 1 號')).toBeVisible();
  expect(sandbox.world.users[0]!.receivers).toMatchObject([
    { name: '林小姐', isDefault: 1 },
    { name: '林曉彤', isDefault: 0 },
    { name: '林先生', isDefault: 0 },
  ]);

  async function removeFirst() {
    await page.getByRole('button', { name: '編輯' }).first().click();
    await press(page, '刪除');
    await press(page, '確認');
    await expect.poll(() => app.routeName()).toBe('selfProductAddress');
  }
  sandbox.answer('DELETE /c/receivers/:id', undefined, { drop: true });
  await removeFirst();
  await expect(page.getByText('未能確認地址是否已刪除')).toBeVisible();
  sandbox.answer('DELETE /c/receivers/:id', ({ usual }) => usual());
  await removeFirst();
  await expect(page.getByText('林小姐')).toBeHidden();
});

test('regions that did not load at the start load when the user picks one', async ({ app, page, sandbox }) => {
  sandbox.answer('GET /c/regions/all', undefined, { drop: true });
  await app.start();
  await app.open('selfProductAddressEdit', { isEdit: false });
  const field = page.getByRole('button', { name: '請選擇 省-市-區' });
  await field.click();
  await expect(page.getByText('地區加載失敗，請稍後再試')).toBeVisible();

  sandbox.answer('GET /c/regions/all', ({ usual }) => usual());
  await field.click();
  await press(page, '確定');
  await expect(page.getByText('香港特別行政區-香港島-中西區')).toBeVisible();
});
