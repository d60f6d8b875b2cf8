import type { BrowserContext, Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { App, expect, test } from '../helpers/app';
import { members, message } from '../helpers/roomChat';

/** Joins a TV channel's chat and returns the list of texts that arrive there. */
async function join(page: Page, topic: string) {
  const heard: string[] = [];
  await page.exposeFunction('hear', (line: string) => heard.push(JSON.parse(line).Text));
  await page.evaluate(async (name) => {
    const { broker, onEvent } = await workbench.services();
    onEvent('tv', ({ text }) => (globalThis as unknown as { hear: (line: string) => void }).hear(text));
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
  page.evaluate(async ([name, line]) => (await workbench.services()).broker.publishMessage(name, line), [
    topic,
    JSON.stringify(message(text)),
  ] as const);

test('people in one chat read one another, also after a lost connection', async ({ app, page, sandbox, context }) => {
  await context.clock.install();
  const friend = await openFriend(context, sandbox);
  await app.start();

  const mine = await join(page, 'tv_3');
  const theirs = await join(friend, 'tv_3');
  await expect.poll(() => members(sandbox, 'tv_3')).toBe(2);
  await say(friend, 'tv_3', '今晚的決賽誰會贏？');
  await expect.poll(() => mine).toEqual(['今晚的決賽誰會贏？']);
  await say(friend, 'tv_4', '別的頻道');

  for (const disconnect of [sandbox.hangUp, sandbox.dismissBrokerClients]) {
    disconnect();
    await expect.poll(() => members(sandbox, 'tv_3')).toBe(0);
    await context.clock.runFor(5000);
    await expect.poll(() => members(sandbox, 'tv_3')).toBe(2);
  }
  await say(page, 'tv_3', '主隊！');
  await expect.poll(() => theirs.at(-1)).toBe('主隊！');
  await expect.poll(() => mine).toEqual(['今晚的決賽誰會贏？', '主隊！']);
  // Each window has one connection, not one more for each time that it was disconnected.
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

test('the app waits for a slow broker instead of connecting again', async ({ app, page, sandbox, context }) => {
  await context.clock.install();
  await app.start();
  await join(page, 'tv_3');
  await expect.poll(() => members(sandbox, 'tv_3')).toBe(1);

  let attempts = 0;
  await page.routeWebSocket(/\/mqtt$/, () => void (attempts += 1));
  sandbox.dismissBrokerClients();
  await expect.poll(() => members(sandbox, 'tv_3')).toBe(0);
  await context.clock.runFor(20_000);
  expect(attempts).toBe(1);
});
