import type { Page } from '@playwright/test';
import type { Replace, Sandbox, Transport } from '../../sandbox/server';
import type { ServicePath } from '../../sandbox/service';
import { type App, expect, test } from '../helpers/app';
import { OWN, reply } from '../helpers/broadcast';
import { LIVES } from '../helpers/liveRoom';
import { CATEGORY_KIND } from '../helpers/news';
import { press } from '../helpers/touch';

interface Change {
  open: (context: { app: App; page: Page; sandbox: Sandbox }) => Promise<unknown>;
  /** Sends the request; works again after a failure. */
  send: (page: Page) => Promise<unknown>;
  request: ServicePath;
  /** The messages when the service has not made the change, and when it has. */
  failure: string;
  success: string;
}

/** The main service gives its reason in `Msg`, the shop in `message`. */
const REFUSAL = { Code: 1001, Msg: '服務繁忙', message: '服務繁忙' };

const changes: Record<string, Change> = {
  'a deleted card': {
    open: ({ app }) => app.open('BankCardBindPro'),
    async send(page) {
      await press(page, '刪除 中國銀行');
      await reply(page, '确定要删除', '確定');
    },
    request: '/UserHandler/DeleteBank',
    failure: '刪除失敗，請稍後再試',
    success: '刪除成功',
  },
  'a deleted notice': {
    open: ({ app }) => app.open('liveNoticeInfoMe', { id: OWN.giftNotice }),
    async send(page) {
      await press(page, '刪除預告');
      await reply(page, '是否刪除本次預告？', '確認');
    },
    request: 'DELETE /c/live/:id',
    failure: '刪除失敗，請稍後再試',
    success: '刪除成功',
  },
  'a product taken off sale': {
    open: ({ app }) => app.open('liveMyShop'),
    send: (page) => page.getByRole('button', { name: '下架', exact: true }).first().click(),
    request: 'POST /c/user/shop/sitems',
    failure: '操作失敗，請稍後再試',
    success: '下架成功',
  },
  'a choice of channels': {
    async open({ app, page, sandbox }) {
      // Tests have no channels by default.
      sandbox.answer('/UserHandler/GetItemsCategory', ({ usual }) => usual());
      await app.open('MyChannel');
      await press(page, '編輯');
      await expect(page.getByRole('button', { name: '完成' })).toBeVisible();
      await page.getByRole('button', { name: /^國際/ }).click();
    },
    send: (page) => press(page, '完成'),
    request: '/UserHandler/UpdateItemsCategory',
    failure: '保存失敗，請稍後再試',
    success: '設置成功',
  },
  'a favourite': {
    async open({ app, sandbox: { world } }) {
      world.users[0]!.favourites = [];
      const article = world.items.find(({ CategoryKind }) => CategoryKind === CATEGORY_KIND.news)!;
      await app.open('ArticleDetail', { ID: article.ID });
    },
    send: (page) => page.getByRole('toolbar').getByRole('button', { name: '收藏' }).click(),
    request: '/Item/ItemHandler/CollectItem',
    failure: '操作失敗，請稍後再試',
    success: '收藏成功',
  },
  'a follow on a notice': {
    open: ({ app }) => app.open('liveNoticeInfo', { id: LIVES.notice }),
    send: (page) => press(page, '關註'),
    request: 'PUT /c/liveFollow',
    failure: '關註失敗，請稍後再試',
    success: '關註成功',
  },
  'a follow on a page': {
    async open({ app, sandbox: { world } }) {
      world.users[0]!.following = [];
      await app.open('SelfMedia', { ID: world.users[1]!.info.ID });
    },
    send: (page) => press(page, '關註'),
    request: '/UserHandler/AttentionUser',
    failure: '操作失敗',
    success: '已關註',
  },
};

for (const [name, { open, send, request, failure, success }] of Object.entries(changes)) {
  test(`${name} is no failure when only the answer was lost`, async ({ app, page, sandbox }) => {
    await app.signIn();
    await open({ app, page, sandbox });
    for (const [answer, transport, message] of [
      [REFUSAL, {}, REFUSAL.Msg],
      [undefined, { drop: true }, failure],
      [({ usual }) => usual(), { status: 504 }, success],
    ] as [Replace | object | undefined, Transport, string][]) {
      sandbox.answer(request, answer, transport);
      await send(page);
      await expect(page.getByText(message).last()).toBeVisible();
    }
  });
}
