import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { addressOf, moveTokens } from '../../sandbox/tokens/ledger';
import { chooseHongKong } from '../helpers/account';
import { type App, expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';
import { bodiesOf } from '../helpers/requests';
import { press, slide } from '../helpers/touch';

const EXCHANGE = '/Wallet/IntegrationToMIRELCOIN';
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

async function chooseToken(page: Page, name: string) {
  await page.getByRole('button', { name: /^選擇幣種/ }).click();
  await page.getByRole('radio', { name }).click();
  await expect(page.getByRole('button', { name: `選擇幣種 ${name}` })).toBeVisible();
}

/** Fills in a USDT transfer and confirms it, which opens the password sheet. */
async function requestTransfer(page: Page, address: string, amount: string) {
  await chooseToken(page, 'USDT');
  await field(page, '轉賬地址').fill(address);
  await field(page, '轉賬數量').fill(amount);
  await press(page, '確定');
}

async function confirmWith(page: Page, password: string) {
  await expect(field(page, '請輸入安全密碼')).toBeFocused();
  await field(page, '請輸入安全密碼').fill(password);
  await page.getByRole('dialog').getByRole('button', { name: '確定' }).click();
}

async function prepareExchange(app: App, page: Page) {
  await app.signIn();
  await app.open('IntegrationToMIRELCOIN');
  await page.getByRole('radio', { name: '200', exact: true }).click();
  await expect.poll(app.awaited).toBeUndefined();
}

/** The contents of the app's store and of the device's storage, as text. */
const stored = (page: Page) => page.evaluate(() => JSON.stringify([globalThis.workbench.state(), localStorage]));

test('a transfer asks for a security password, which the bound phone can set', async ({ app, page, sandbox }) => {
  const [user, payee] = sandbox.world.users;
  Object.assign(user!.info, { SetPayPassword: false, Mobile: '' });
  user!.wallet.payPassword = '';
  await app.signIn();
  await app.open('WalletSettings');
  await press(page, '修改安全密碼');
  await press(page, '去設置');
  await press(page, '發送驗證碼');
  await press(page, '去綁定');
  await page.getByRole('button', { name: '手機 綁定手機號' }).click();
  await page.getByRole('textbox').fill('61234567');
  await press(page, '確定');
  await expect(page.getByText('修改成功')).toBeVisible();

  await app.open('TransferAccounts');
  await requestTransfer(page, addressOf(payee!), '28.5');
  await press(page, '設置');
  await press(page, '發送驗證碼');
  await expect(page.getByText('请選擇地區')).toBeVisible();
  await chooseHongKong(page);
  await field(page, '請輸入手機號').fill('69999999');
  await press(page, '發送驗證碼');
  await expect(page.getByText('請輸入已綁定的手機號')).toBeVisible();
  await field(page, '請輸入手機號').fill('61234567');
  await press(page, '發送驗證碼');
  await slide(page);
  await expect(page.getByRole('button', { name: /^\d+秒後重新發送$/ })).toBeVisible();
  await field(page, '請輸入驗證碼').fill(sandbox.world.verifyCodes.get('61234567')!.code);
  await field(page, '設置密碼').fill('424242');
  await field(page, '確認密碼').fill('424242');
  // The profile cannot be reloaded, but the transfer below has to know that a password exists.
  sandbox.answer('/UserHandler/GetUserInfo', undefined, { drop: true });
  await press(page, '確定');
  await expect(page.getByText('安全密码設置成功')).toBeVisible();
  expect(user!.wallet.payPassword).toBe('424242');
  expect(await stored(page)).not.toContain('424242');

  await expect(page.getByRole('heading', { name: '設置安全密码' })).toBeHidden();
  await press(page, '確定');
  await press(page, '忘記密碼？');
  await expect(page.getByRole('heading', { name: '重置安全密码' })).toBeVisible();
  await app.pressBack();
  await expect(field(page, '轉賬地址')).toHaveValue(addressOf(payee!));
  await expect(field(page, '轉賬數量')).toHaveValue('28.5');
  await chooseToken(page, 'BNB');
  await expect(field(page, '轉賬數量')).toHaveValue('');
});

test('the security password is changed by whoever knows the old one', async ({ app, page, sandbox }) => {
  const { wallet } = sandbox.world.users[0]!;
  wallet.payPassword = '424242';
  await app.signIn();
  await app.open('WalletSettings');
  await press(page, '修改安全密碼');
  await field(page, '舊的密碼').fill('424243');
  await field(page, '新的密碼').fill('535353');
  await field(page, '確認密碼').fill('535353');
  await press(page, '確定');
  await expect(page.getByText('舊的安全密碼錯誤')).toBeVisible();
  await field(page, '舊的密碼').fill('424242');
  await press(page, '確定');
  await expect(page.getByText('安全密碼修改成功')).toBeVisible();
  expect(wallet.payPassword).toBe('535353');
  expect(await stored(page)).not.toMatch(/424242|535353/);
});

test('tokens go to another user, once for each password, and show in both bills', async ({ app, page, sandbox }) => {
  const [sender, payee] = sandbox.world.users;
  await app.signIn();
  await app.open('Token');
  await press(page, '轉賬');
  await requestTransfer(page, addressOf(payee!), '28.5');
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
  // The payee gets the amount less a fee of 1 USDT.
  expect(payee!.wallet.coinBills[0]).toMatchObject({ Type: 1, Amount: '127.5', From: addressOf(sender!) });
  expect(sandbox.requests('/Wallet/BSCTransfer')).toHaveLength(2);
});

test('a transfer without an answer has succeeded if a bill shows it', async ({ app, page, sandbox }) => {
  const [sender, payee] = sandbox.world.users;
  await app.signIn();
  await app.open('TransferAccounts');
  await requestTransfer(page, addressOf(payee!), '20');
  sandbox.answer('/Wallet/BSCTransfer', async ({ usual }) => void (await usual()));
  await confirmWith(page, sender!.wallet.payPassword);
  await expect(page.getByText('轉賬成功')).toBeVisible();
  expect(sandbox.requests('/Wallet/BSCTransfer')).toHaveLength(1);
});

test('an address can be copied, and its saved code leads to the transfer', async ({ app, context, page, sandbox }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const [payer, payee] = sandbox.world.users;
  await app.signIn(payee);
  await app.open('ReceivePayment');
  await expect(page.getByText(addressOf(payee!))).toBeVisible();
  await press(page, '點擊復制');
  await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toBe(addressOf(payee!));
  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: '保存二維碼' }).click({ delay: 600 });
  const picture = await (await download).path();

  await app.start();
  await app.signIn();
  await app.open('Token');
  await press(page, '掃碼');
  const chooser = page.waitForEvent('filechooser');
  await press(page, '從相冊選擇');
  await (await chooser).setFiles(picture);
  await expect(field(page, '轉賬地址')).toHaveValue(addressOf(payee!));
  moveTokens(payer!, { token: 'MIRELCOIN', amount: 50, at: 0 });
  await app.pressBack();
  await expect.poll(() => app.routeName()).toBe('Token');
  // The page loads the new balance, and shows it as the total and in the token's row.
  await expect(page.getByText(payer!.wallet.coins.MIRELCOIN, { exact: true })).toHaveCount(2);
});

test('points become MIRELCOIN at the rate of the partner level', async ({ app, page, sandbox }) => {
  const { wallet } = sandbox.world.users[0]!;
  wallet.totals.TotalIntegration = 90_000;
  await app.signIn();
  await app.open('IntegrationToMIRELCOIN');
  await expect(page.getByText(/積分 = \d+:\d+，/)).toBeVisible();
  await page.getByRole('radio', { name: '1000' }).click();
  await expect(page.getByText('兌換數量大於可用積分')).toBeVisible();
  await page.getByRole('radio', { name: '500' }).click();
  await expect(field(page, '積分')).toHaveValue('500');
  await field(page, '積分').fill('512.3');
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(0);
  sandbox.answer(EXCHANGE, { Code: 1001, Msg: '兌換暫停' });
  await press(page, '立即兌換');
  await expect(page.getByText('兌換暫停')).toBeVisible();
  sandbox.answer(EXCHANGE, ({ usual }) => usual());
  await press(page, '立即兌換');
  await expect(page.getByText('積分兌換 MIRELCOIN 成功')).toBeVisible();
  await page.getByText('關閉', { exact: true }).click();
  await expect(page.getByText('387.7', { exact: true })).toBeVisible();
  expect(bodiesOf(sandbox, EXCHANGE)).toEqual([{ ToAmount: 51230 }, { ToAmount: 51230 }]);
  await app.open('Token');
  await page.getByRole('button', { name: 'MIRELCOIN' }).click();
  // The user's level gets 80% of the 512.3 points.
  await expect(page.getByRole('button', { name: '積分兌換 +409.84' })).toBeVisible();
});

test('the success of an exchange is told on whichever screen is open', async ({ app, page, sandbox }) => {
  await prepareExchange(app, page);
  const release = holdAnswers(sandbox, EXCHANGE);
  await press(page, '立即兌換');
  sandbox.notify({ notificationEventType: 'notificationOpened', extras: { Source: 'screen', SourceID: '7' } });
  await expect.poll(() => app.routeName()).toBe('HallDetailScreen');
  release();
  await expect(page.getByText('積分兌換 MIRELCOIN 成功')).toBeVisible();
});

/** What can come between an exchange and its success message. */
const interruptions = {
  'another login': ({ app, sandbox }: { app: App; sandbox: Sandbox }) => app.signIn(sandbox.world.users[1]),
  'a restart': async ({ app, page }: { app: App; page: Page }) => {
    // A closed app stores nothing more, while a page that is left still hears that its requests have failed.
    await page.evaluate(() => void (Storage.prototype.setItem = () => {}));
    await app.start();
  },
};
for (const [event, interrupt] of Object.entries(interruptions))
  test(`after ${event}, the next press tells that the last exchange has succeeded`, async ({ app, page, sandbox }) => {
    sandbox.world.users[0]!.wallet.totals.TotalIntegration = 90_000;
    const balanceRequests = () => sandbox.requests('/UserHandler/AmountStat').length;
    await prepareExchange(app, page);
    const before = balanceRequests();
    // The app loads the new balance before it tells the success.
    const release = holdAnswers(sandbox, '/UserHandler/AmountStat');
    await press(page, '立即兌換');
    await expect.poll(balanceRequests).toBeGreaterThan(before);
    await interrupt({ app, page, sandbox });
    release();
    await prepareExchange(app, page);
    await press(page, '立即兌換');
    await expect(page.getByText('上次的兌換已成功')).toBeVisible();
    expect(sandbox.requests(EXCHANGE)).toHaveLength(1);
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
