import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import type { ServicePath } from '../../sandbox/service';
import { type App, emptyFirstTab, expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';
import { enterRoom, switchGiftsOn } from '../helpers/liveRoom';
import { centreOf, press, tapAt } from '../helpers/touch';

interface Deed {
  /** Opens the screen with the button. */
  prepare: (context: { app: App; page: Page; sandbox: Sandbox }) => Promise<unknown>;
  button: string;
  request: ServicePath;
}

const fill = (page: Page, name: string, text: string) => page.getByRole('textbox', { name, exact: true }).fill(text);

/** Actions that cost money or create something. */
const deeds: Record<string, Deed> = {
  'an order': {
    prepare: async ({ app, page }) => {
      await app.open('selfProductOrder', { spuId: '501', skuId: '5011', qty: '1', receiptRegion: '81,82' });
      await page.getByText('總抵扣金').first().waitFor();
    },
    button: '去支付',
    request: 'POST /c/orders/self',
  },
  'a membership': {
    prepare: ({ app }) => app.open('vip'),
    button: '立即續費',
    request: '/UserHandler/Payment',
  },
  'a purchase of coins': {
    prepare: async ({ app, page }) => {
      await app.open('purchaseHoney');
      await fill(page, '充值金額', '2');
      await page.getByRole('radio', { name: '余額支付' }).click();
    },
    button: '立即支付',
    request: '/UserHandler/Payment',
  },
  'a recharge': {
    prepare: async ({ app, page }) => {
      await app.open('selfRecharge');
      await page.getByRole('checkbox').click();
      await page.getByRole('radio', { name: '5000元' }).click();
    },
    button: '立即充值',
    request: 'POST /c/recharge/balance',
  },
  'a withdrawal': {
    prepare: async ({ app, page }) => {
      await app.open('BankCardWithdrawal', { kind: 2 });
      await page.getByText('請選擇銀行卡').click();
      await page.getByRole('button', { name: /中國銀行/ }).click();
      await page.getByLabel('提現金額').fill('100');
    },
    button: '立即提現',
    request: '/UserHandler/Withdraw',
  },
  'a withdrawal of income': {
    prepare: async ({ app, page }) => {
      await app.open('cashWithdrawal');
      await fill(page, '提現金額', '50');
      await press(page, '選擇銀行卡');
      await page.getByRole('button', { name: /招商銀行/ }).click();
      await page.getByText('手續費: 0.3元').waitFor();
    },
    button: '提現',
    request: 'POST /c/withdraws/liveplayer',
  },
  'a move into the treasure': {
    prepare: async ({ app, page }) => {
      await app.open('WalletTransfer', { value: 1 });
      await page.getByLabel('轉入金額').fill('1');
    },
    button: '确认轉入',
    request: '/Wallet/YuebaoConvert',
  },
  'an exchange of points': {
    prepare: async ({ app, page, sandbox }) => {
      sandbox.world.users[0]!.wallet.totals.TotalIntegration = 700_000;
      await app.open('IntegrationToMIRELCOIN');
      await page.getByText(/積分 = \d+:\d+，/).waitFor();
      await fill(page, '積分', '500');
    },
    button: '立即兌換',
    request: '/Wallet/IntegrationToMIRELCOIN',
  },
  'a feedback': {
    prepare: async ({ app, page }) => {
      await app.open('FeedbackPage');
      await page.getByLabel('反饋內容').fill('頁面上的字太小');
      await page.getByLabel('聯繫方式').fill('me@kestro.example');
    },
    button: '提交',
    request: '/UserHandler/CreateFeedback',
  },
  'a gift': {
    prepare: async ({ app, page }) => {
      await switchGiftsOn(page);
      await app.start();
      await enterRoom(app, page, 'gift');
      await press(page, '禮物');
    },
    button: '贈送',
    request: 'POST /c/orders/gift',
  },
};

/** Pauses between the two taps; a late response arrives only after the second one. */
const doubleTaps = [
  { pause: 150, isLate: true },
  { pause: 450, isLate: false },
];

for (const [name, { prepare, button, request }] of Object.entries(deeds)) {
  test(`a double tap sends ${name} once`, async ({ app, page, sandbox }) => {
    await page.clock.install();
    for (const { pause, isLate } of doubleTaps) {
      sandbox.reset();
      emptyFirstTab(sandbox);
      await page.clock.resume();
      // Otherwise the app would ask about the payment of the first round.
      await page.evaluate(() => localStorage.clear());
      await app.start();
      await app.signIn();
      await prepare({ app, page, sandbox });
      const target = page.getByRole('button', { name: button, exact: true }).last();
      await expect(target).toBeEnabled();
      const place = await centreOf(target);
      const release = isLate ? holdAnswers(sandbox, request) : undefined;
      await app.stopClock();
      await tapAt(page, place, 'finger');
      await page.clock.runFor(pause);
      await expect.poll(() => sandbox.requests(request)).toHaveLength(1);
      if (!isLate) await expect.poll(app.awaited).toBeUndefined();
      await tapAt(page, place, 'finger');
      await page.clock.runFor(300);
      release?.();
      await app.letTimePass(4000);
      expect(sandbox.requests(request), `${pause} ms`).toHaveLength(1);
    }
  });
}
