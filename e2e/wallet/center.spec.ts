import type { Page } from '@playwright/test';
import dayjs from 'dayjs';
import { book } from '../../sandbox/wallet/ledger';
import { expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';
import { bodiesOf } from '../helpers/requests';
import { expectToast } from '../helpers/toasts';
import { drag, press } from '../helpers/touch';

/** The kinds of withdrawals. */
const TO_ADDRESS = 1;
const TO_CARD = 2;

/** Matches what is on the screen in front; the page also holds the screens below. */
const inFront = (page: Page) => page.locator(':not([aria-hidden=true] *)');

async function choosePayee(page: Page, field: string, name: RegExp) {
  await page.getByText(field).click();
  await page.getByRole('button', { name }).click();
}

test.beforeEach(({ app }) => app.signIn());

test('a double press sends one withdrawal, which shows among the records', async ({ app, page, sandbox }) => {
  const { wallet } = sandbox.world.users[0]!;
  const before = wallet.totals.TotalAmount;
  // The list behind the form fails to load; its error must not cover the success message.
  sandbox.answer('/UserHandler/Bills', { Code: 1001, Msg: '系統繁忙，請稍後再試' });
  await app.open('walletMax');
  await press(page, '收益余額查看明細');
  await press(page, '銀行卡提現');
  await choosePayee(page, '請選擇銀行卡', /中國銀行/);
  await page.getByRole('radio', { name: '200', exact: true }).click();
  await page.getByRole('button', { name: '立即提現' }).dblclick();
  await expect(page.getByText('提現成功')).toBeVisible();
  await expect(page.getByRole('button', { name: '銀行卡提現' })).toBeVisible();
  const withdrawal = { Amount: 20_000, Kind: TO_CARD, UserBankID: wallet.banks[0]!.ID };
  expect(bodiesOf(sandbox, '/UserHandler/Withdraw')).toEqual([withdrawal]);
  await expect(page.getByText(((before - 20_000) / 100).toFixed(2))).toBeVisible();
  await press(page, '返回');
  await press(page, '提現記錄');
  await expect(page.getByText('200 HK$')).toBeVisible();
  const states = ['待審核', '已拒絕', '拒絕理由：持卡人姓名與實名資料不符', '已打款'];
  await expect(page.getByText(/^(待審核|已通過|已拒絕|已打款|拒絕理由：.*)$/)).toHaveText(states);
});

test('a withdrawal is refused outside the hours that the service has set', async ({ app, page, sandbox }) => {
  sandbox.world.sysConfig.find(({ Key }) => Key === 'withdrawTime')!.Value = '09:00-18:00';
  await page.clock.setSystemTime(dayjs().hour(20).toDate());
  await app.start();
  await app.open('BankCardWithdrawal', { kind: TO_CARD });
  await press(page, '立即提現');
  await expect(page.getByText('提现时间范围为: 09:00-18:00才可提现')).toBeVisible();
  await press(page, '知道了');
  await page.clock.setSystemTime(dayjs().hour(12).toDate());
  await press(page, '立即提現');
  await expect(page.getByText('请选择銀行卡')).toBeVisible();
});

test('a withdrawal has to be complete and covered; a refused one can be repeated', async ({ app, page, sandbox }) => {
  const { totals } = sandbox.world.users[0]!.wallet;
  totals.TotalAmount = 10_000;
  await app.open('BankCardWithdrawal', { kind: TO_CARD });
  await expect(page.getByText('HK$100', { exact: true }).first()).toBeVisible();
  const submit = page.getByRole('button', { name: '立即提現' });
  await choosePayee(page, '請選擇銀行卡', /中國銀行/);
  for (const [text, reason] of [
    ['', '提現金額不能為空'],
    ['99.99', '提现金额不能小于HK$100'],
    // A pasted amount may name its currency. A shorter `maxLength` would cut off the last digit.
    ['HKD    100.01', '提現金額不能大於總余額'],
  ] as const) {
    await page.getByLabel('提現金額').clear();
    await page.keyboard.insertText(text);
    await submit.click();
    await expect(page.getByText(reason)).toBeVisible();
  }
  expect(sandbox.requests('/UserHandler/Withdraw')).toHaveLength(0);

  // The balance is loaded again before a withdrawal, so a deposit made in the meantime counts.
  totals.TotalAmount = 10_001;
  sandbox.answer('/UserHandler/Withdraw', { Code: 1001, Msg: '此卡暫不支援提現' });
  await submit.click();
  await expect(page.getByText('此卡暫不支援提現')).toBeVisible();
  sandbox.answer('/UserHandler/Withdraw', ({ usual }) => usual());
  await submit.click();
  await expect(page.getByText('提現成功')).toBeVisible();
  expect(totals.TotalAmount).toBe(0);
});

test('a wallet address has to fit its chain, and can be chosen and deleted', async ({ app, page, sandbox }) => {
  const { wallet } = sandbox.world.users[0]!;
  await page.clock.install();
  await app.open('walletMaxAddress');
  await press(page, '新增地址');
  await press(page, '請選擇錢包類型');
  await page.getByRole('radio', { name: 'Tron(TRC20)' }).click();
  const field = page.getByPlaceholder('請輸入錢包地址');
  // No address, one of another chain, and one with a wrong last letter.
  for (const address of ['abc', '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed', 'TQn9Y2khEsLJW1ChVWFMSMeRDow5KcbLSF']) {
    await field.fill(address);
    await press(page, '確定創建');
    await expectToast(page, '無效的錢包地址');
  }
  await field.fill('TQn9Y2khEsLJW1ChVWFMSMeRDow5KcbLSE');
  await page.context().setOffline(true);
  await press(page, '確定創建');
  await expect(page.getByText('新增失敗：請稍後再試')).toBeVisible();
  await page.context().setOffline(false);
  // The service stores the address, but its answer is lost.
  sandbox.answer('/UserHandler/CreateAddress', ({ usual }) => usual(), { status: 504 });
  await press(page, '確定創建');
  await expect.poll(() => wallet.addresses).toHaveLength(2);
  await expect(field).toBeHidden();

  await app.open('BankCardWithdrawal', { kind: TO_ADDRESS });
  await press(page, '立即提現');
  await expect(page.getByText('请选择錢包地址')).toBeVisible();
  await choosePayee(page, '請選擇提現地址', /TQn9Y2/);
  await expect(page.getByText('TQn9Y2…bLSE')).toBeVisible();

  // The list shows the whole address, the form below it a shortened one.
  const address = page.getByRole('button', { name: /TQn9Y2khEs/ });
  const remove = async (answer: '取消' | '確定') => {
    await address.click();
    await expect(page.getByText('确定要删除当前的钱包地址吗？')).toBeVisible();
    await press(page, answer);
  };
  await page.getByText('綁定地址').click();
  await remove('取消');
  sandbox.answer('/UserHandler/DeleteAddress', { Code: 1001, Msg: '地址使用中' });
  await remove('確定');
  await expect(page.getByText('地址使用中')).toBeVisible();
  sandbox.answer('/UserHandler/DeleteAddress', ({ usual }) => usual());
  await remove('確定');
  await expect(address).toHaveCount(0);
  expect(wallet.addresses).toHaveLength(1);
  await press(page, '返回');
  await expect(page.getByText('請選擇提現地址')).toBeVisible();
});

test('a refused wallet address can be added once the existing one is deleted', async ({ app, page, sandbox }) => {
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

test('a withdrawal leads to binding a card; a bound one is refused each time', async ({ app, page, sandbox }) => {
  const { wallet } = sandbox.world.users[0]!;
  const [bound] = wallet.banks;
  wallet.banks = [];
  await page.clock.install();
  await app.open('BankCardWithdrawal', { kind: TO_CARD });
  await page.getByText('請選擇銀行卡').click();
  await expect(page.getByText('你的账号暂未绑定銀行卡')).toBeVisible();
  await press(page, '立即綁定');
  // Meanwhile, the card is bound on another phone.
  wallet.banks = [bound!];
  await press(page, '添加銀行卡');
  await page.getByRole('button', { name: /^銀行名稱/ }).click();
  await press(page, bound!.BankName);
  await page.getByLabel('持卡人').fill('林曉彤');
  await page.getByLabel('銀行預留手機號').fill('13812345678');
  await page.getByLabel('銀行賬號').fill(String(bound!.Card));
  for (const presses of [1, 2]) {
    await press(page, '確定添加');
    await expectToast(page, '此銀行卡已綁定');
    expect(sandbox.requests('/UserHandler/CreateBank')).toHaveLength(presses);
  }
  await page.getByLabel('銀行賬號').fill('6217850012340001');
  await press(page, '確定添加');
  await expect(page.getByText('添加成功')).toBeVisible();
  await expect(page.getByRole('button', { name: /^顯示卡號.* 0001$/ })).toBeVisible();
  await press(page, '返回');
  await choosePayee(page, '請選擇銀行卡', /0001$/);
  await expect(page.getByText('尾號0001')).toBeVisible();
});

test('a chosen card stays chosen until it is deleted itself', async ({ app, page }) => {
  await app.open('BankCardWithdrawal', { kind: TO_CARD });
  await choosePayee(page, '請選擇銀行卡', /中國銀行/);
  await expect(page.getByText('請選擇銀行卡')).toBeHidden();
  for (const [bank, isChosen] of Object.entries({ 招商銀行: true, 中國銀行: false })) {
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
  await app.open('BankCardWithdrawal', { kind: TO_ADDRESS });
  await choosePayee(page, '請選擇提現地址', /0x71c7656ec7/);
  await page.getByLabel('提現金額').fill('100');
  await press(page, '立即提現');
  await expect(page.getByText('提現成功')).toBeVisible();
  expect(sandbox.requests('/UserHandler/Withdraw')).toHaveLength(1);
});

test('no total is shown before it is known', async ({ app, page, sandbox }) => {
  const release = holdAnswers(sandbox, '/UserHandler/YuebaoStat');
  await app.open('walletMax');
  await expect(page.getByText('-- HK$')).toBeVisible();
  release();
  await expect(page.getByText('500.00 HK$')).toBeVisible();
});

test('money moves into the treasure and out again', async ({ app, page, sandbox }) => {
  sandbox.world.users[0]!.wallet.totals.TotalAmount = 20_00;
  sandbox.world.users[0]!.wallet.treasure = 500_00;
  await app.open('WalletBalance');
  await press(page, '轉入');
  const transfer = async (word: '轉入' | '轉出', amount: string) => {
    await page.getByLabel(`${word}金額`).fill(amount);
    await press(page, `确认${word}`);
  };
  await transfer('轉入', '20.01');
  await expect(page.getByText('轉入金額不能大於總余額')).toBeVisible();
  await transfer('轉入', '19.99');
  await expect(page.getByText('已成功轉入到我的余額寶')).toBeVisible();
  await press(page, '查看余額寶');
  await expect(page.getByText('519.99')).toBeVisible();

  await press(page, '轉出');
  await transfer('轉出', '520');
  await expect(page.getByText('轉入金額不能大於余額寶總額')).toBeVisible();
  sandbox.answer('/Wallet/YuebaoConvert', { Code: 1001, Msg: '今日轉出已達上限' });
  await transfer('轉出', '500');
  await expect(page.getByText('今日轉出已達上限')).toBeVisible();
  sandbox.answer('/Wallet/YuebaoConvert', ({ usual }) => usual());
  await press(page, '确认轉出');
  await expect(page.getByText('已成功轉出到我的余額')).toBeVisible();
  await press(page, '查看余額');
  await expect(page.getByText('19.99 HK$', { exact: true })).toBeVisible();
  await expect(page.getByText('500.01 HK$')).toBeVisible();

  await press(page, '余額寶查看明細');
  await page.getByRole('button', { name: /總金額/ }).click();
  await expect(page.getByText(/^[+-]\d/).and(inFront(page))).toHaveText(['-500.00', '+19.99']);
});

test('each day of the treasure has its records; a refresh returns to today', async ({ app, page, sandbox }) => {
  const { wallet } = sandbox.world.users[0]!;
  const amounts = page.getByText(/^[+-]\d/).and(inFront(page));
  const noRecords = page.getByText('空空如也').and(inFront(page));
  await app.open('walletMax');
  await press(page, '余額寶查看明細');
  await page.getByRole('button', { name: /總金額/ }).click();
  await expect(noRecords).toBeVisible();
  const firstDay = dayjs(wallet.treasureBills.at(-1)!.at);
  const day = page.getByRole('button', { name: /^\d{4}-/ });
  const today = await day.textContent();
  await day.click();
  for (const [wheel, label] of Object.entries({ 年: 'YYYY年', 月: 'M月', 日: 'D日' })) {
    const option = { name: firstDay.format(label), exact: true };
    await page.getByRole('listbox', { name: wheel }).getByRole('option', option).click();
  }
  await press(page, '確定');
  await expect(amounts).toHaveText(['+500.00']);
  await page.getByRole('tab', { name: '收益明細' }).click();
  await expect(amounts).toHaveText(['+0.05']);
  await page.getByRole('tab', { name: '資金明細' }).click();
  await press(page, '刷新');
  await expect(noRecords).toBeVisible();
  await expect(day).toHaveText(today!);

  // Meanwhile, five cents of interest arrive.
  wallet.treasure += 5;
  await press(page, '刷新');
  await expect(page.getByText('500.05').and(inFront(page))).toBeVisible();
});

test('the bills of each asset can be filtered, and a pull shows them all again', async ({ app, page, sandbox }) => {
  const user = sandbox.world.users[0]!;
  const bills = page.getByText(/^[+-][\d.]+ /).and(inFront(page));
  const choose = async (field: string, option: string) => {
    await press(page, field);
    await page.getByRole('radio', { name: option, exact: true }).click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  };
  await app.open('walletMax');
  await press(page, '我的金幣查看明細');
  await expect(bills).toHaveText(['-6 金幣', '+680 金幣']);
  await choose('選擇交易類型', '支出');
  await expect(bills).toHaveText(['-6 金幣']);
  await choose('選擇獎勵類型', '充值');
  await expect(page.getByText('空空如也')).toBeVisible();
  await choose('支出', '收入');
  await expect(bills).toHaveText(['+680 金幣']);
  book(sandbox.world, user, { asset: 'Honey', amount: 1000, kind: 'RECHARGE', remark: '充值金幣' });
  await drag(page, [200, 300], [200, 600]);
  await expect(bills).toHaveText(['+10 金幣', '-6 金幣', '+680 金幣']);
  await expect(page.getByText('當前金幣：684')).toBeVisible();
  await expect(page.getByRole('button', { name: '選擇交易類型' })).toBeVisible();

  await press(page, '返回');
  await press(page, '我的積分查看明細');
  await expect(page.getByText('當前：2680')).toBeVisible();
  await expect(bills).toHaveText(['+380 ', '+2300 ']);
  await page.getByRole('tab', { name: '我的算力' }).click();
  await expect(page.getByText('當前：53')).toBeVisible();
  await expect(bills).toHaveText(['+3 ', '+50 ']);
});
