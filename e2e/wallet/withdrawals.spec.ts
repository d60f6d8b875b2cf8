import type { Page } from '@playwright/test';
import { signInElsewhere } from '../helpers/account';
import { expect, test } from '../helpers/app';
import { gate } from '../helpers/gate';
import { bodiesOf } from '../helpers/requests';
import { buttonBehind, centreOf, press, swipeRow, tapAt } from '../helpers/touch';

const FEE = 'GET /c/withdraw/withdrawalFee';
const WITHDRAWAL = 'POST /c/withdraws/liveplayer';

const ENDING = '8820';
const card = { id: 2, bank: '招商銀行', number: `622588014567${ENDING}` };

async function chooseCard(page: Page) {
  await press(page, '選擇銀行卡');
  await page.getByRole('button', { name: card.bank }).click();
}

test('income goes to a card of the user: the balance and the lists show it at once', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('liveIncome');
  await page.getByRole('tab', { name: '提現申請' }).click();
  await expect(page.getByText('待處理')).toHaveCount(1);
  await expect(page.getByText('提現失敗')).toBeVisible();
  await press(page, '提現');

  await press(page, '全部提現');
  const amount = page.getByRole('textbox', { name: '提現金額' });
  await expect(amount).not.toHaveValue('');
  const all = await amount.inputValue();
  await expect(page.getByText(`可提現金額：${all}元`)).toBeVisible();
  // 0.29 * 100 is 28.999999999999996.
  await amount.fill('0.29');
  await chooseCard(page);
  await expect(page.getByText(`${card.bank}   (尾號${ENDING})`)).toBeVisible();
  await expect.poll(() => sandbox.requests(FEE).at(-1)?.query.money).toBe('29');
  await amount.fill(`${Number(all) + 0.01}`);
  await press(page, '提現');
  await expect(page.getByText('可提現金額不足')).toBeVisible();

  await amount.fill('100.5');
  await expect(page.getByText('手續費: 0.6元')).toBeVisible();
  await press(page, '提現');
  await expect(page.getByText('提現申請提交成功')).toBeVisible();
  expect(bodiesOf(sandbox, WITHDRAWAL)).toEqual([{ money: 10050, bankCardId: card.id, channel: 'bank' }]);

  await press(page, '返回');
  await expect(amount).toHaveValue('');
  await expect(page.getByText('選擇銀行卡')).toBeVisible();
  await press(page, '返回');
  await expect(page.getByText('100.5元')).toBeVisible();
  await expect(page.getByText('待處理')).toHaveCount(2);
  await app.open('cashWithdrawalList');
  // The page also holds the same texts on the screens below.
  const inFront = page.locator(':not([aria-hidden=true] *)');
  await expect(page.getByText(/^[\d.]+$/).and(inFront)).toHaveText(['100.5', '120', '200', '200', '88.5']);
  const states = page.getByText(/^(待處理|提現成功|提現失敗)$/).and(inFront);
  await expect(states).toHaveText(['待處理', '待處理', '提現成功', '提現失敗', '提現成功']);
});

test('a withdrawal of income without an answer is not sent again once recorded', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('cashWithdrawal');
  await page.getByRole('textbox', { name: '提現金額' }).fill('50');
  await chooseCard(page);
  await expect(page.getByText('手續費: 0.3元')).toBeVisible();
  // The service answers with an error, and withdraws the money later.
  const late = gate();
  sandbox.answer(WITHDRAWAL, ({ usual }) => void late.opened.then(usual), { status: 502 });
  await press(page, '提現');
  await expect(page.getByText('暫時無法確認提現結果')).toBeVisible();
  await press(page, '知道了');
  expect(await app.routeName()).toBe('cashWithdrawal');
  // The balance fails to load after the withdrawal; its error must not cover the success message.
  sandbox.answer('GET /c/stats/my/data', { Code: 500, message: 'Error' }, { status: 500 });
  await press(page, '提現');
  late.open();
  await expect(page.getByText('上次的提現已成功')).toBeVisible();
  await press(page, '返回');
  expect(sandbox.requests(WITHDRAWAL)).toHaveLength(1);
});

test('a refused withdrawal of income says why; an unbound card is not used', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('cashWithdrawal');
  const amount = page.getByRole('textbox', { name: '提現金額' });
  await amount.fill('50');
  await expect(page.getByText('手續費: 0.3元')).toBeVisible();
  sandbox.answer(FEE, { message: '超過單日限額' }, { status: 400 });
  await amount.fill('500');
  await chooseCard(page);
  await press(page, '提現');
  await expect(page.getByText('超過單日限額')).toBeVisible();

  sandbox.answer(FEE, ({ usual }) => usual());
  sandbox.answer(WITHDRAWAL, { message: '銀行卡已失效' }, { status: 400 });
  await press(page, '提現');
  await expect(page.getByText('手續費: 3元')).toBeVisible();
  // The button ignores presses for half a second after the fee has come.
  await expect(async () => {
    await press(page, '提現');
    await expect(page.getByText('銀行卡已失效')).toBeVisible({ timeout: 1000 });
  }).toPass();
  await page.getByRole('button', { name: `尾號${ENDING}` }).click();
  await swipeRow(page, page.getByText(`* ${ENDING}`));
  await buttonBehind(page, '解綁').click();
  await press(page, '確認');
  await expect(page.getByText('解綁成功')).toBeVisible();
  await press(page, '返回');
  await expect(page.getByRole('button', { name: '選擇銀行卡' })).toBeVisible();
});

test('a double tap does not accept the fee for which its first tap has asked', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('cashWithdrawal');
  await chooseCard(page);
  const button = page.getByRole('button', { name: '提現', exact: true });
  await button.click({ trial: true });
  const place = await centreOf(button);
  await app.stopClock();
  await page.getByRole('textbox', { name: '提現金額' }).fill('50');
  await tapAt(page, place, 'finger');
  await page.clock.runFor(200);
  await expect(page.getByText('手續費: 0.3元')).toBeVisible();
  await tapAt(page, place, 'finger');
  await app.letTimePass(200);
  expect(sandbox.requests(WITHDRAWAL)).toEqual([]);
});

test('a card is bound with a bank of the list and unbound by a swipe', async ({ app, page, sandbox }) => {
  sandbox.world.users[0]!.anchorCards = [];
  await app.signIn();
  await app.open('bankCardList');
  await press(page, '添加銀行卡');
  await press(page, '確認');
  await expect(page.getByText('請選擇銀行', { exact: true }).last()).toBeVisible();
  await page.getByRole('textbox', { name: '持卡人' }).fill('林曉彤');
  await page.getByRole('textbox', { name: '卡號' }).fill(` ${card.number} `);
  await page.getByRole('button', { name: /儲蓄銀行卡/ }).click();
  await press(page, card.bank);
  await page.getByRole('textbox', { name: '銀行預留手機號' }).fill('   ');
  await press(page, '確認');
  await expect(page.getByText('請輸入預留手機號')).toBeVisible();
  await page.getByRole('textbox', { name: '銀行預留手機號' }).fill('61234567');
  sandbox.answer('POST /c/bankCard', { message: '姓名與銀行卡不符' }, { status: 400 });
  await press(page, '確認');
  await expect(page.getByText('姓名與銀行卡不符')).toBeVisible();
  sandbox.answer('POST /c/bankCard', ({ usual }) => usual());
  sandbox.answer('GET /c/bankCard', '', { status: 503 });
  await press(page, '確認');
  await expect(page.getByText('新增成功!')).toBeVisible();
  const retry = page.getByRole('button', { name: '加載失敗，點擊重試' });
  await retry.waitFor();
  sandbox.answer('GET /c/bankCard', ({ usual }) => usual());
  await retry.click();
  const entered = { name: '林曉彤', phonenum: '61234567', bankCode: '0308', cardId: card.number };
  expect(sandbox.requests('POST /c/bankCard').at(-1)?.body).toEqual(entered);

  const face = page.getByText(ENDING);
  const unbind = buttonBehind(page, '解綁');
  await expect(unbind).not.toBeInViewport();
  await swipeRow(page, face);
  await expect(unbind).toBeInViewport({ ratio: 0.95 });
  await unbind.click();
  sandbox.answer('GET /c/bankCard', '', { status: 503 });
  await press(page, '確認');
  await expect(page.getByText('解綁成功')).toBeVisible();
  await expect(face).toBeHidden();
});

test('a card that was unbound leaves the list, also when the answer was lost', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('bankCardList');
  const face = page.getByText(ENDING);
  await swipeRow(page, face);
  sandbox.answer('DELETE /c/bankCard/:id', ({ usual }) => usual(), { status: 504 });
  await buttonBehind(page, '解綁').click();
  await press(page, '確認');
  await expect(page.getByText('未能確認是否已解綁')).toBeVisible();
  await expect(face).toBeHidden();
});

test('a card is neither stored nor shown after the login has ended', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('bankCardList');
  await expect(page.getByText(ENDING)).toBeVisible();
  const kept = await page.evaluate(() => JSON.stringify([globalThis.workbench.state(), localStorage]));
  expect(kept).not.toContain(card.number);
  await signInElsewhere(app, sandbox);
  await expect(page.getByText('您的帳號在另一地點登錄')).toBeVisible();
  await expect(page.getByText(ENDING)).toBeHidden();
});
