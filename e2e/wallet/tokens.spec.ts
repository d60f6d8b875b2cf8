import type { Page } from '@playwright/test';
import { addressOf } from '../../sandbox/tokens/ledger';
import { expect, test } from '../helpers/app';
import { press, slide } from '../helpers/touch';

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/** Fills in a USDT transfer and opens the password sheet. */
async function askForPassword(page: Page, address: string, amount: string) {
  await page.getByRole('button', { name: /^選擇幣種/ }).click();
  await page.getByRole('radio', { name: 'USDT' }).click();
  await expect(page.getByRole('button', { name: '選擇幣種 USDT' })).toBeVisible();
  await field(page, '轉賬地址').fill(address);
  await field(page, '轉賬數量').fill(amount);
  await press(page, '確定');
  await expect(field(page, '請輸入安全密碼')).toBeFocused();
}

async function confirmWith(page: Page, password: string) {
  await field(page, '請輸入安全密碼').fill(password);
  await page.getByRole('dialog').getByRole('button', { name: '確定' }).click();
}

test('the bound phone sets the security password, which is then changed', async ({ app, page, sandbox }) => {
  const [user] = sandbox.world.users;
  user!.info.SetPayPassword = false;
  user!.wallet.payPassword = '';
  await app.signIn();
  await app.open('WalletSettings');
  await press(page, '修改安全密碼');
  await press(page, '去設置');

  await press(page, '發送驗證碼');
  await expect(page.getByText('请選擇地區')).toBeVisible();
  await press(page, '選擇地區');
  await page.getByPlaceholder('請輸入關鍵字或區號').fill('xianggang');
  await press(page, '搜索');
  // Until the search has been applied, the list still shows all countries.
  await expect(page.getByRole('button', { name: /\+\d+$/ })).toHaveCount(1);
  await page.getByRole('button', { name: '香港（中國）' }).click();
  await field(page, '請輸入手機號').fill('69999999');
  await press(page, '發送驗證碼');
  await expect(page.getByText('請輸入已綁定的手機號')).toBeVisible();
  const { Mobile } = user!.info;
  await field(page, '請輸入手機號').fill(Mobile);
  await press(page, '發送驗證碼');
  await slide(page);
  await expect(page.getByRole('button', { name: /^\d+秒後重新發送$/ })).toBeVisible();
  await field(page, '請輸入驗證碼').fill(sandbox.world.verifyCodes.get(Mobile)!.code);
  await field(page, '設置密碼').fill('424242');
  await field(page, '確認密碼').fill('424242');
  await press(page, '確定');
  await expect(page.getByText('安全密码設置成功')).toBeVisible();

  await press(page, '修改安全密碼');
  await field(page, '舊的密碼').fill('424243');
  await field(page, '新的密碼').fill('535353');
  await field(page, '確認密碼').fill('535353');
  await press(page, '確定');
  await expect(page.getByText('舊的安全密碼錯誤')).toBeVisible();
  await field(page, '舊的密碼').fill('424242');
  await press(page, '確定');
  await expect(page.getByText('安全密碼修改成功')).toBeVisible();
  expect(user!.wallet.payPassword).toBe('535353');
  const kept = await page.evaluate(() => JSON.stringify([globalThis.workbench.state(), localStorage]));
  expect(kept).not.toMatch(/424242|535353/);
});

test('tokens go to another user, once for each password, and show in the bills of both', async ({
  app,
  page,
  sandbox,
}) => {
  const [sender, payee] = sandbox.world.users;
  await app.signIn();
  await app.open('Token');
  await press(page, '轉賬');
  await askForPassword(page, addressOf(payee!), '28.5');
  await confirmWith(page, '000000');
  await expect(page.getByText('安全密碼錯誤')).toBeVisible();

  await press(page, '全部');
  await expect(field(page, '轉賬數量')).toHaveValue('128.5');
  await press(page, '確定');
  await expect(field(page, '請輸入安全密碼')).toHaveValue('');
  await confirmWith(page, sender!.wallet.payPassword);
  await expect(page.getByText('轉賬成功')).toBeVisible();
  await expect.poll(() => app.routeName()).toBe('Token');

  await page.getByRole('button', { name: 'USDT 0' }).click();
  await page.getByRole('button', { name: '轉賬 -128.5' }).click();
  await expect(page.getByText(addressOf(payee!))).toBeVisible();
  expect(payee!.wallet.coinBills[0]).toMatchObject({ Type: 1, Amount: '127.5', From: addressOf(sender!) });
  expect(sandbox.requests('/Wallet/BSCTransfer')).toHaveLength(2);
});

test('a transfer without an answer has succeeded if a bill shows it', async ({ app, page, sandbox }) => {
  const [sender, payee] = sandbox.world.users;
  await app.signIn();
  await app.open('TransferAccounts');
  await askForPassword(page, addressOf(payee!), '20');
  sandbox.answer('/Wallet/BSCTransfer', async ({ usual }) => void (await usual()));
  await confirmWith(page, sender!.wallet.payPassword);
  await expect(page.getByText('轉賬成功')).toBeVisible();
  expect(sandbox.requests('/Wallet/BSCTransfer')).toHaveLength(1);
});

test('the code of an address leads its reader to the transfer', async ({ app, page, sandbox }) => {
  const [, payee] = sandbox.world.users;
  await app.signIn(payee);
  await app.open('ReceivePayment');
  await expect(page.getByText(addressOf(payee!))).toBeVisible();
  const picture = { name: 'code.png', mimeType: 'image/png', buffer: await page.screenshot() };

  await app.start();
  await app.signIn();
  await app.open('Token');
  await press(page, '掃碼');
  const chooser = page.waitForEvent('filechooser');
  await press(page, '從相冊選擇');
  await (await chooser).setFiles(picture);
  await expect(field(page, '轉賬地址')).toHaveValue(addressOf(payee!));
  await app.pressBack();
  await expect.poll(() => app.routeName()).toBe('Token');
});

test('points become MIRELCOIN at the rate of the partner level', async ({ app, page, sandbox }) => {
  const { wallet } = sandbox.world.users[0]!;
  wallet.totals.TotalIntegration = 70_000;
  await app.signIn();
  await app.open('IntegrationToMIRELCOIN');
  await expect(page.getByText(/積分 = \d+:\d+，/)).toBeVisible();
  await page.getByRole('radio', { name: '1000' }).click();
  await expect(page.getByText('兌換數量大於可用積分')).toBeVisible();
  await page.getByRole('radio', { name: '500' }).click();
  await expect(field(page, '積分')).toHaveValue('500');
  await field(page, '積分').fill('512.3');
  await press(page, '立即兌換');
  await expect(page.getByText('積分兌換 MIRELCOIN 成功')).toBeVisible();
  await page.getByRole('button', { name: '關閉' }).filter({ hasText: '關閉' }).click();
  await expect(page.getByText('187.7', { exact: true })).toBeVisible();
  expect(sandbox.requests('/Wallet/IntegrationToMIRELCOIN').map(({ body }) => body)).toEqual([{ ToAmount: 51230 }]);
});

test('a balance that did not load is asked for again, not told as 0', async ({ app, page, sandbox }) => {
  sandbox.answer('/Wallet/CoinStat', { Code: 1999 });
  await app.signIn();
  await app.open('Token');
  await expect(page.getByText('加載失敗，請檢查網絡')).toBeVisible();
  sandbox.answer('/Wallet/CoinStat', ({ usual }) => usual());
  await press(page, '重試');
  await expect(page.getByText(sandbox.world.users[0]!.wallet.coins.BNB, { exact: true })).toBeVisible();
});
