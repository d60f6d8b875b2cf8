import { expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';
import { expectMessage } from '../helpers/messages';
import { press } from '../helpers/touch';

test.beforeEach(({ app }) => app.signIn());

test('balance is withdrawn once for any number of presses, and shows among the records', async ({
  app,
  page,
  sandbox,
}) => {
  const { wallet } = sandbox.world.users[0]!;
  const before = wallet.totals.TotalAmount;
  await app.open('walletMax');
  await page.getByRole('button', { name: '查看明細' }).nth(1).click();
  await page.getByRole('button', { name: '銀行卡提現' }).click();
  await page.getByText('請選擇銀行卡').click();
  await page.getByRole('button', { name: /中國銀行/ }).click();
  await page.getByRole('radio', { name: '200', exact: true }).click();
  const submit = page.getByRole('button', { name: '立即提現' });
  await submit.click();
  await submit.click({ force: true, noWaitAfter: true }).catch(() => {});
  await expect(page.getByText('提現成功')).toBeVisible();
  await expect(page.getByRole('button', { name: '銀行卡提現' })).toBeVisible();
  expect(sandbox.requests('/UserHandler/Withdraw').map(({ body }) => body)).toEqual([
    { Amount: 20_000, Kind: 2, UserBankID: wallet.banks[0]!.ID },
  ]);
  await expect(page.getByText(((before - 20_000) / 100).toFixed(2))).toBeVisible();
  await app.open('WithdrawalRecords');
  await expect(page.getByText('200 HK$')).toBeVisible();
});

test('the newest balance decides about a withdrawal', async ({ app, page, sandbox }) => {
  const { totals } = sandbox.world.users[0]!.wallet;
  totals.TotalAmount = 10_000;
  await app.open('BankCardWithdrawal', { kind: 2 });
  await expect(page.getByText('HK$100', { exact: true }).first()).toBeVisible();
  await page.getByText('請選擇銀行卡').click();
  await page.getByRole('button', { name: /中國銀行/ }).click();
  const amount = page.getByLabel('提現金額');
  const submit = page.getByRole('button', { name: '立即提現' });
  await amount.fill('100.01');
  await submit.click();
  await expect(page.getByText('提現金額不能大於總余額')).toBeVisible();
  totals.TotalAmount = 10_001;
  await submit.click();
  await expect(page.getByText('提現成功')).toBeVisible();
});

test('a wallet address has to fit its chain, and the withdrawal shows which one was chosen', async ({
  app,
  page,
  sandbox,
}) => {
  await app.open('walletMaxAddress');
  await press(page, '新增地址');
  await press(page, '請選擇錢包類型');
  await page.getByRole('radio', { name: 'Tron(TRC20)' }).click();
  const field = page.getByPlaceholder('請輸入錢包地址');
  for (const address of ['abc', '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed', 'TQn9Y2khEsLJW1ChVWFMSMeRDow5KcbLSF']) {
    await field.fill(address);
    await press(page, '確定創建');
    await expectMessage(page, '無效的錢包地址');
  }
  await field.fill('TQn9Y2khEsLJW1ChVWFMSMeRDow5KcbLSE');
  await page.context().setOffline(true);
  await press(page, '確定創建');
  await expect(page.getByText('新增失敗：請稍後再試')).toBeVisible();
  await page.context().setOffline(false);
  // The service stores the address, but its answer is lost.
  sandbox.answer('/UserHandler/CreateAddress', ({ usual }) => usual(), { status: 504 });
  await press(page, '確定創建');
  await expect(field).toBeHidden();

  await app.open('BankCardWithdrawal', { kind: 1 });
  await page.getByText('請選擇提現地址').click();
  await page.getByRole('button', { name: /TQn9Y2/ }).click();
  await expect(page.getByText('TQn9Y2…bLSE')).toBeVisible();
});

test('a wallet address that was refused as a second one is added once the first is deleted', async ({
  app,
  page,
  sandbox,
}) => {
  const { wallet } = sandbox.world.users[0]!;
  await app.open('walletMaxAddress');
  await press(page, '新增地址');
  await press(page, '請選擇錢包類型');
  await page.getByRole('radio', { name: wallet.addresses[0]!.Chain }).click();
  await page.getByPlaceholder('請輸入錢包地址').fill(wallet.addresses[0]!.Address);
  sandbox.answer('/UserHandler/CreateAddress', { Code: 1001, Msg: '地址已存在' });
  await press(page, '確定創建');
  await expect(page.getByText('地址已存在')).toBeVisible();

  wallet.addresses = [];
  sandbox.answer('/UserHandler/CreateAddress', ({ usual }) => usual());
  await press(page, '確定創建');
  await expect(page.getByPlaceholder('請輸入錢包地址')).toBeHidden();
  expect(wallet.addresses).toHaveLength(1);
});

test('a bank card that is bound already is refused at every press', async ({ app, page, sandbox }) => {
  const [bound] = sandbox.world.users[0]!.wallet.banks;
  await app.open('BankCardBindPro');
  await press(page, '添加銀行卡');
  await page.getByRole('button', { name: /^銀行名稱/ }).click();
  await press(page, bound!.BankName);
  await page.getByLabel('持卡人').fill('林曉彤');
  await page.getByLabel('銀行預留手機號').fill('13812345678');
  await page.getByLabel('銀行賬號').fill(String(bound!.Card));
  for (const presses of [1, 2]) {
    await press(page, '確定添加');
    await expectMessage(page, '此銀行卡已綁定');
    expect(sandbox.requests('/UserHandler/CreateBank')).toHaveLength(presses);
  }
});

test('a chosen card stays chosen until it is deleted itself', async ({ app, page }) => {
  await app.open('BankCardWithdrawal', { kind: 2 });
  await page.getByText('請選擇銀行卡').click();
  await page
    .getByRole('button', { name: /中國銀行/ })
    .first()
    .click();
  await expect(page.getByText('請選擇銀行卡')).toBeHidden();
  for (const [bank, isChosen] of [
    ['招商銀行', true],
    ['中國銀行', false],
  ] as const) {
    await page.getByText('綁定').click();
    await press(page, `刪除 ${bank}`);
    await press(page, '確定');
    await expect(page.getByText('刪除成功')).toBeVisible();
    await press(page, '返回');
    await expect(page.getByText('尾號4567')).toBeVisible({ visible: isChosen });
  }
});

test('a withdrawal without an answer has succeeded if the records show it', async ({ app, page, sandbox }) => {
  sandbox.answer('/UserHandler/Withdraw', async ({ usual }) => void (await usual()));
  await app.open('walletMaxAddress');
  await expect(page.getByText('0x71c7656ec7')).toBeVisible();
  await app.open('BankCardWithdrawal', { kind: 1 });
  await page.getByText('請選擇提現地址').click();
  await page.getByRole('button', { name: /0x71c7656ec7/ }).click();
  await page.getByLabel('提現金額').fill('100');
  await press(page, '立即提現');
  await expect(page.getByText('提現成功')).toBeVisible();
  expect(sandbox.requests('/UserHandler/Withdraw')).toHaveLength(1);
});

test('no total is shown before it is known', async ({ app, page, sandbox }) => {
  const answer = holdAnswers(sandbox, '/UserHandler/YuebaoStat');
  await app.open('walletMax');
  await expect(page.getByText('-- HK$')).toBeVisible();
  answer();
  await expect(page.getByText('500.00 HK$')).toBeVisible();
});

test('money moves into the treasure and out again', async ({ app, page }) => {
  await app.open('WalletBalance');
  await page.getByRole('button', { name: '轉入' }).click();
  await page.getByLabel('轉入金額').fill('2590.01');
  await page.getByRole('button', { name: '确认轉入' }).click();
  await expect(page.getByText('轉入金額不能大於總余額')).toBeVisible();
  await page.getByLabel('轉入金額').fill('19.99');
  await page.getByRole('button', { name: '确认轉入' }).click();
  await expect(page.getByText('已成功轉入到我的余額寶')).toBeVisible();
  await page.getByRole('button', { name: '查看余額寶' }).click();
  await expect(page.getByText('519.99')).toBeVisible();
  await page.getByRole('button', { name: /總金額/ }).click();
  await expect(page.getByText('+19.99')).toBeVisible();
});
