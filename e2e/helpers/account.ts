import type { Sandbox } from '../../sandbox/server';
import type { App } from './app';

/** Simulates a login on another device, which signs the app out. */
export async function signInElsewhere(app: App, sandbox: Sandbox) {
  sandbox.answer('/UserHandler/GetUserMessageStat', { Code: 20202, Msg: '您的帳號在另一地點登錄' });
  await app.setActive(false);
  await app.setActive(true);
}
