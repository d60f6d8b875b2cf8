import type { Browser, Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import type { User } from '../../sandbox/world';
import { App, expect } from './app';
import { press } from './touch';

/** Whether a user, by default the sample one, is connected to the chats. */
export const isInChats = ({ world }: Sandbox, { info }: User = world.users[0]!) =>
  [...world.connections].some(({ path, owner }) => path === '/chat' && owner === info.ChatUserID);

/** Signs another user in to the same sandbox, with an app of their own. */
export async function joinAs(browser: Browser, sandbox: Sandbox, user: User): Promise<{ app: App; page: Page }> {
  const page = await browser.newPage();
  const app = new App(page, sandbox);
  await app.start();
  await app.signIn(user);
  return { app, page };
}

export async function openChatWith(app: App, { info: { NickName, ID, ChatUserID } }: User) {
  await app.open('messagePrivateLetter', { nickName: NickName, userId: ID, chatUserId: ChatUserID, isGoBack: true });
}

export async function write(page: Page, text: string) {
  await page.getByPlaceholder('我來說兩句').fill(text);
  await press(page, '發送');
  await expect(page.getByPlaceholder('我來說兩句')).toHaveValue('');
}
