import type { Browser, Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import type { User } from '../../sandbox/world';
import { App } from './app';

export const isInChats = ({ world }: Sandbox, { info }: User) =>
  [...world.connections].some(({ path, owner }) => path === '/chat' && owner === info.ChatUserID);

/** Another person with a phone of their own, at the same services. */
export async function joinAs(browser: Browser, sandbox: Sandbox, user: User): Promise<{ app: App; page: Page }> {
  const page = await browser.newPage();
  const app = new App(page, sandbox);
  await app.start();
  await app.signIn(user);
  return { app, page };
}
