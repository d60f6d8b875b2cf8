import type { BrowserContext, Page, WebSocketRoute } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { App, expect, test } from '../helpers/app';
import { members, message } from '../helpers/roomChat';

const line = (text: string) => JSON.stringify(message(text));

/** Joins a chat and returns the list of received messages. */
async function join(page: Page, topic: string) {
  const heard: string[] = [];
  await page.exposeFunction('hear', (text: string) => heard.push(text));
  await page.evaluate(async (name) => {
    const { broker, onEvent } = await workbench.services();
    onEvent('tv', ({ text }) => (globalThis as unknown as { hear: (text: string) => void }).hear(text));
    broker.clientSubscribe(name);
  }, topic);
  return heard;
}

async function openFriend(context: BrowserContext, sandbox: Sandbox) {
  const friend = await context.newPage();
  await new App(friend, sandbox).start();
  return friend;
}

const say = (page: Page, topic: string, text: string) =>
  page.evaluate(async ([name, words]) => (await workbench.services()).broker.publishMessage(name, words), [
    topic,
    text,
  ] as const);

test('people in one chat read one another, also after a lost connection', async ({ app, page, sandbox, context }) => {
  await context.clock.install();
  const friend = await openFriend(context, sandbox);
  await app.start();

  const mine = await join(page, 'tv_3');
  const theirs = await join(friend, 'tv_3');
  await expect.poll(() => members(sandbox, 'tv_3')).toBe(2);
  await say(friend, 'tv_3', line('今晚的決賽誰會贏？'));
  await expect.poll(() => mine).toEqual([line('今晚的決賽誰會贏？')]);
  await say(friend, 'tv_4', line('別的頻道'));

  const comeBack = async () => {
    await expect.poll(() => members(sandbox, 'tv_3')).toBe(0);
    await context.clock.runFor(5000);
    await expect.poll(() => members(sandbox, 'tv_3')).toBe(2);
  };
  sandbox.hangUp();
  await comeBack();
  sandbox.dismissBrokerClients();
  await comeBack();
  await say(page, 'tv_3', line('主隊！'));
  await expect.poll(() => theirs.at(-1)).toBe(line('主隊！'));
  await expect.poll(() => mine).toEqual([line('今晚的決賽誰會贏？'), line('主隊！')]);
  // The lost connections were replaced, not only added to.
  const connections = () => [...sandbox.world.connections].filter(({ path }) => path === '/mqtt').length;
  await expect.poll(connections).toBe(2);
});

test('two who connect in the same millisecond do not push each other out', async ({ app, page, sandbox, context }) => {
  await context.clock.setFixedTime(Date.now());
  const friend = await openFriend(context, sandbox);
  await app.start();
  await join(page, 'tv_3');
  await join(friend, 'tv_3');
  await expect.poll(() => members(sandbox, 'tv_3')).toBe(2);
});

test('a broker that is slow after a restart is not asked again meanwhile', async ({ app, page, sandbox, context }) => {
  await context.clock.install();
  await app.start();
  await join(page, 'tv_3');
  await expect.poll(() => members(sandbox, 'tv_3')).toBe(1);

  const unanswered: WebSocketRoute[] = [];
  await page.routeWebSocket(/\/mqtt$/, (connection) => void unanswered.push(connection));
  sandbox.dismissBrokerClients();
  await expect.poll(() => members(sandbox, 'tv_3')).toBe(0);
  await context.clock.runFor(20_000);
  expect(unanswered).toHaveLength(1);
});
