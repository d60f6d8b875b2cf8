import { readFileSync } from 'node:fs';
import type { Browser, FileChooser, Page } from '@playwright/test';
import { dismissGroup, groupCalls } from '../../sandbox/messages/groups';
import type { Content } from '../../sandbox/messages/records';
import { ELEM, groupRoom, privateRoom, say, textOf, unreadOf } from '../../sandbox/messages/rooms';
import type { Sandbox } from '../../sandbox/server';
import type { User, World } from '../../sandbox/world';
import { type App, expect, test } from '../helpers/app';
import { isInChats, joinAs, openChatWith, write } from '../helpers/chats';
import { expectMoving } from '../helpers/video';

const field = (page: Page) => page.getByPlaceholder('我來說兩句');
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const failed = (page: Page) => page.getByRole('button', { name: /^發送失敗/ });

async function signInAndOpen(app: App, sandbox: Sandbox, peer: User) {
  await app.signIn();
  await openChatWith(app, peer);
  await expect.poll(() => isInChats(sandbox)).toBe(true);
}

/** The messages of the chat with a person that the app has loaded, newest first. */
const loadedMessages = (page: Page, peer: User) =>
  page.evaluate((id) => workbench.state().messageReducer.c2cMessageList[id]!, peer.info.ChatUserID);

/** Opens the chat between two users in both apps, and returns the second one. */
async function meet(app: App, page: Page, browser: Browser, sandbox: Sandbox) {
  const [one, other] = sandbox.world.users as [User, User];
  sandbox.world.chatRooms = [];
  await app.signIn();
  await openChatWith(app, other);
  const joined = await joinAs(browser, sandbox, other);
  await openChatWith(joined.app, one);
  await expect.poll(() => isInChats(sandbox, one) && isInChats(sandbox, other)).toBe(true);
  return joined;
}

test('people write and press emojis to each other', async ({ app, browser, page, sandbox }) => {
  const { page: otherPage } = await meet(app, page, browser, sandbox);
  await field(page).fill('你到了嗎？');
  await field(page).press('Enter');
  await expect(otherPage.getByText('你到了嗎？')).toBeVisible();
  await expect(field(page)).toHaveValue('');

  await button(otherPage, '表情').click();
  for (const emoji of ['😀', '👍', '👌']) await button(otherPage, emoji).click();
  await expect(field(otherPage)).toHaveValue('😀👍👌');
  await button(otherPage, '刪除').click();
  await button(otherPage, '發送').last().click();
  await expect(page.getByText('😀👍', { exact: true })).toBeVisible();
  await otherPage.close();
});

test('people send each other voice messages', async ({ app, browser, page, sandbox }) => {
  await page.clock.install();
  const { page: otherPage } = await meet(app, page, browser, sandbox);
  const recorderStarts = page.evaluate(
    () =>
      new Promise<void>((resolve) => {
        const { start } = MediaRecorder.prototype;
        MediaRecorder.prototype.start = function (...settings) {
          this.addEventListener('start', () => resolve());
          start.apply(this, settings);
        };
      }),
  );
  await field(page).fill('我到了，');
  await button(page, '語音').click();
  await page.getByText('按住說話').hover();
  await page.mouse.down();
  await expect(page.getByText('松開發送')).toBeVisible();
  await recorderStarts;
  await page.clock.fastForward(3000);
  await page.mouse.up();
  await expect(otherPage.getByRole('button', { name: /^語音 \d+ 秒$/ })).toBeVisible();
  // The draft is hidden meanwhile, so no '發送' has taken this button's place.
  await expect(button(page, '更多')).toBeVisible();
  await otherPage.close();
});

test('people send each other pictures and videos, none too large', async ({ app, browser, page, sandbox }) => {
  const { app: otherApp, page: otherPage } = await meet(app, page, browser, sandbox);
  await button(page, '更多').click();
  const choose = async (file: Parameters<FileChooser['setFiles']>[0]) => {
    const chooser = page.waitForEvent('filechooser');
    await button(page, '照片').click();
    await (await chooser).setFiles(file);
  };
  const picture = 'src/assets/app/icon.png';
  const tooLarge = Buffer.alloc(29 * 1024 ** 2, readFileSync(picture));
  await choose({ name: 'large.png', mimeType: 'image/png', buffer: tooLarge });
  await expect(page.getByText('圖片最大不超過28M，請重新選擇或拍照')).toBeVisible();
  await button(page, '知道了').click();
  await choose(picture);
  await choose('sandbox/public/media/micro.mp4');
  for (const name of ['圖片', '視頻']) {
    await button(otherPage, name).click();
    const view = otherPage.getByRole('dialog', { name });
    await expect(view).toBeVisible();
    await otherApp.pressBack();
    await expect(view).toBeHidden();
    expect(await otherApp.routeName()).toBe('messagePrivateLetter');
  }
  await button(otherPage, '視頻').click();
  await expectMoving(otherPage);
  await expect(otherPage.getByLabel('圖片', { exact: true })).toHaveCount(1);
  await otherPage.close();
});

test('one voice message plays at a time, and none beside a video or another screen', async ({ app, page, sandbox }) => {
  const [user, peer] = sandbox.world.users as [User, User];
  const room = privateRoom(sandbox.world, user.info.ChatUserID, peer.info.ChatUserID);
  room.messages = [];
  const media = `${sandbox.url}/media`;
  const shortSound = `${sandbox.url}/cdn/sound/kestro_sound_send_tips.m4a`;
  const received: Content[] = [
    { elemType: ELEM.V2TIM_ELEM_TYPE_SOUND, soundElem: { url: `${media}/film.mp4`, duration: 60 } },
    { elemType: ELEM.V2TIM_ELEM_TYPE_SOUND, soundElem: { url: shortSound, duration: 1 } },
    { elemType: ELEM.V2TIM_ELEM_TYPE_VIDEO, videoElem: { videoUrl: `${media}/micro.mp4` } },
  ];
  for (const content of received) say(sandbox.world, room, peer.info.ChatUserID, content);
  const playedSounds = await page.evaluateHandle(() => {
    const played: HTMLMediaElement[] = [];
    const { play } = HTMLAudioElement.prototype;
    HTMLAudioElement.prototype.play = function () {
      played.push(this);
      return play.call(this);
    };
    return played;
  });
  const voice = (seconds: number, pressed?: boolean) =>
    page.getByRole('button', { name: `語音 ${seconds} 秒`, exact: true, pressed });
  const expectPlaying = (count: number) =>
    expect.poll(() => playedSounds.evaluate((played) => played.filter(({ paused }) => !paused).length)).toBe(count);
  const playLong = async () => {
    await voice(60, false).click();
    await expect(voice(60, true)).toBeVisible();
    await expectPlaying(1);
  };
  await signInAndOpen(app, sandbox, peer);
  await playLong();
  await voice(60, true).click();
  await expectPlaying(0);

  await playLong();
  await voice(1).click();
  await expect.poll(() => playedSounds.evaluate((played) => played.at(-1)!.ended)).toBe(true);
  await expect(voice(1, false)).toBeVisible();

  await playLong();
  await button(page, `${peer.info.NickName}的主頁`).first().click();
  await expect.poll(() => app.route()).toEqual({ name: 'SelfMedia', params: { ID: peer.info.ID } });
  await expectPlaying(0);
  await app.pressBack();

  await playLong();
  await button(page, '視頻').click();
  await expectPlaying(0);
});

const clearings = [
  { kind: 'private', menu: '聊天選項', cancel: '不清空', call: 'clearC2CHistoryMessage' },
  { kind: 'group', menu: '群組設置', cancel: '取消', call: 'clearGroupHistoryMessage' },
] as const;
for (const { kind, menu, cancel, call } of clearings) {
  test(`a ${kind} chat is emptied for good after a question, unless that fails`, async ({ app, page, sandbox }) => {
    const { world } = sandbox;
    const [user, peer] = world.users as [User, User];
    const isGroup = kind === 'group';
    const room = isGroup
      ? groupRoom(world, 'group-1')!
      : privateRoom(world, user.info.ChatUserID, peer.info.ChatUserID);
    const open = () => (isGroup ? app.open('messageMultiUserChat', { groupID: 'group-1' }) : openChatWith(app, peer));
    const clear = async (answer: string) => {
      await button(page, '清空聊天記錄').click();
      await button(page, answer).click();
    };
    const old = page.getByText('以前說的', { exact: true });
    say(world, room, room.members[1]!, textOf('以前說的'));
    await app.signIn();
    await open();
    await expect(old).toBeVisible();
    await button(page, menu).click();
    await clear(cancel);
    sandbox.failChat(call, { code: 10002 });
    await clear('確定');
    await expect(page.getByText('服務端內部錯誤，請重試')).toBeVisible();
    await expect(old).toBeAttached();
    await clear('確定');
    await expect(old).not.toBeAttached();

    say(world, room, room.members[1]!, textOf('後來說的'));
    await app.start();
    await open();
    await expect(page.getByText('後來說的', { exact: true })).toBeVisible();
    await expect(old).not.toBeAttached();
  });
}

test('a group that is dissolved takes no more messages', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('messageMultiUserChat', { groupID: 'group-1' });
  await expect(page.getByText('週末行山(16)')).toBeVisible();
  await field(page).fill('還有人嗎');
  dismissGroup(sandbox.world, sandbox.world.users[0]!, 'group-1');
  const notice = page.getByText('該群聊已被群組解散，請返回會話中心？');
  await expect(notice).toBeVisible();
  await button(page, '取消').click();
  await expect(notice).toBeHidden();
  await button(page, '發送').click();
  await expect(notice).toBeVisible();
  await expect(field(page)).toHaveValue('還有人嗎');
  await button(page, '會話中心').click();
  await expect.poll(() => app.routeName()).toBe('notification');
});

const removeUser = (world: World, owner: User, groupID: string) =>
  groupCalls(world, owner).kickGroupMember(groupID, [world.users[0]!.info.ChatUserID]);
for (const [event, notice, end] of [
  ['dissolved group', /^該群聊已被群組解散/, dismissGroup],
  ['removal from a group', /^妳已被移出該群聊/, removeUser],
] as const) {
  test(`a ${event} is reported when the app returns from the background`, async ({ app, page, sandbox }) => {
    await app.signIn();
    await app.open('messageMultiUserChat', { groupID: 'group-2' });
    await expect(page.getByText('阿梅的試菜團(5)')).toBeVisible();
    await expect(page.getByRole('button', { name: /的主頁$/ }).first()).toBeVisible();
    await app.setActive(false);
    end(sandbox.world, sandbox.world.users[2]!, 'group-2');
    await app.setActive(true);
    await expect(page.getByText(notice)).toBeVisible();
  });
}

test('messages that arrive in the open chat do not count as unread', async ({ app, page, sandbox }) => {
  const [user, peer] = sandbox.world.users as [User, User];
  sandbox.world.chatRooms = [];
  const unread = () => page.evaluate(() => workbench.state().messageReducer.userMessageCount);
  await signInAndOpen(app, sandbox, peer);
  for (const text of ['在嗎', '看到了嗎']) {
    sandbox.sendChat(peer, user, text);
    await expect.poll(() => unreadOf(sandbox.world, user.info.ChatUserID)).toBe(0);
  }
  await expect.poll(unread).toBe(0);
  await app.setActive(false);
  sandbox.sendChat(peer, user, '晚安');
  await expect.poll(unread).toBe(1);
  await app.setActive(true);
  await expect.poll(unread).toBe(0);
});

test('the time above a message is updated while the chat is open', async ({ app, page, sandbox }) => {
  const [user, peer] = sandbox.world.users as [User, User];
  await page.clock.install();
  await signInAndOpen(app, sandbox, peer);
  sandbox.sendChat(peer, user, '在嗎');
  await expect(page.getByText('剛剛')).toBeVisible();
  await page.clock.fastForward('07:00');
  await expect(page.getByText(/^\d+分钟前$/)).toBeVisible();
});

test('a failed message says so, and a press sends it again, also after a restart', async ({ app, page, sandbox }) => {
  const [user, peer] = sandbox.world.users as [User, User];
  const room = privateRoom(sandbox.world, user.info.ChatUserID, peer.info.ChatUserID);
  const said = () => room.messages.flatMap(({ textElem }) => textElem?.text ?? []);
  room.messages = [];
  sandbox.sendChat(peer, user, '在嗎');
  await signInAndOpen(app, sandbox, peer);
  for (const text of ['一', '二']) {
    sandbox.failChat('sendMessage', { code: 80001 });
    await write(page, text);
    await expect.poll(() => sandbox.world.chatFaults.size).toBe(0);
  }
  await expect(failed(page)).toHaveCount(2);
  await app.open('notification');
  await expect(page.getByText('[發送失敗] 我: 二')).toBeVisible();
  await app.pressBack();
  await failed(page).first().click();
  await expect(failed(page)).toHaveCount(1);

  await app.start();
  await openChatWith(app, peer);
  // Until the history has loaded, the first message may still count as failed.
  await expect(failed(page)).toHaveCount(1);
  await failed(page).click();
  await expect(failed(page)).toHaveCount(0);
  await expect.poll(() => said().sort()).toEqual(['一', '二', '在嗎']);
  await expect(page.getByText(/^[一二]$/)).toHaveCount(2);
});

test('each chat keeps its own draft', async ({ app, page, sandbox }) => {
  const [, peer, other] = sandbox.world.users as [User, User, User];
  const drafts = [
    { open: () => openChatWith(app, peer), text: '明天見' },
    { open: () => openChatWith(app, other), text: '生日快樂' },
    { open: () => app.open('messageMultiUserChat', { groupID: 'group-1', isGoBack: true }), text: '幾點集合' },
    { open: () => app.open('messageMultiUserChat', { groupID: 'group-2', isGoBack: true }), text: '我帶水果' },
  ];
  await app.signIn();
  for (const hasDraft of [false, true]) {
    for (const { open, text } of drafts) {
      await open();
      await expect(field(page)).toHaveValue(hasDraft ? text : '');
      if (!hasDraft) await field(page).fill(text);
      await button(page, '返回').click();
      await expect(field(page)).toBeHidden();
    }
  }
});

test('a message written while the chats are unreachable can be sent later', async ({ app, page, sandbox }) => {
  const [user, peer] = sandbox.world.users as [User, User];
  sandbox.world.chatRooms = [];
  sandbox.sendChat(peer, user, '在嗎');
  sandbox.answer('/UserHandler/GetChatUserSign', '', { status: 502 });
  await app.signIn();
  await openChatWith(app, peer);
  await write(page, '這句還在');
  await expect(failed(page)).toBeVisible();
  await expect(page.getByRole('button', { name: '加載失敗，點擊重試' })).toBeVisible();
  sandbox.answer('/UserHandler/GetChatUserSign', ({ usual }) => usual());
  await failed(page).click();
  await expect(failed(page)).toBeHidden();
  await expect(page.getByText('在嗎', { exact: true })).toBeVisible();
  await expect.poll(() => unreadOf(sandbox.world, user.info.ChatUserID)).toBe(0);
});

test('a message to somebody who has never used the chats stays in the field', async ({ app, page }) => {
  await app.signIn();
  await app.open('messagePrivateLetter', { nickName: '新來的', userId: 10099 });
  await field(page).fill('歡迎');
  await button(page, '發送').click();
  await expect(page.getByText('該聯系人從未登錄過消息服務')).toBeVisible();
  await expect(field(page)).toHaveValue('歡迎');
});

test('a chat opens at its end, also if messages have arrived since the sign-in', async ({ app, page, sandbox }) => {
  const [user, peer] = sandbox.world.users as [User, User];
  for (let index = 0; index < 30; index += 1) sandbox.sendChat(peer, user, `舊的第${index}句`);
  await app.signIn();
  await expect.poll(() => isInChats(sandbox)).toBe(true);
  // Rows of different heights.
  const newTexts = Array.from({ length: 6 }, (_, index) => `新的${'長'.repeat(9 * index)}`);
  for (const text of newTexts) sandbox.sendChat(peer, user, text);
  await openChatWith(app, peer);
  await expect(page.getByText('舊的第29句')).toBeAttached();
  await expect(page.getByText(newTexts.at(-1)!)).toBeInViewport();
});

test('a long chat opens at its end, and new messages do not move what is read', async ({ app, page, sandbox }) => {
  const [user, peer] = sandbox.world.users as [User, User];
  const room = privateRoom(sandbox.world, user.info.ChatUserID, peer.info.ChatUserID);
  room.messages = [];
  // Messages of various heights, from both people, a minute apart.
  for (let index = 0; index < 100; index += 1) {
    const text = `第${index}句${'，還有一句'.repeat(index % 9)}`;
    say(sandbox.world, room, (index % 2 ? user : peer).info.ChatUserID, textOf(text));
    room.messages[index]!.timestamp -= (100 - index) * 60;
  }
  await signInAndOpen(app, sandbox, peer);
  const last = page.getByText(/^第99句/);
  await expect(last).toBeInViewport();
  sandbox.sendChat(peer, user, '剛到的一句');
  await expect(page.getByText('剛到的一句')).toBeInViewport();

  const read = page.getByText(/^第70句/);
  await last.hover();
  await expect(async () => {
    await page.mouse.wheel(0, -300);
    await expect(read).toBeInViewport({ timeout: 100 });
  }).toPass();
  // The new message, and three pages of 20 earlier ones.
  await expect.poll(async () => (await loadedMessages(page, peer)).length).toBeGreaterThan(60);
  const place = await read.boundingBox();
  sandbox.sendChat(peer, user, '不該打擾的一句');
  await expect.poll(async () => (await loadedMessages(page, peer))[0]?.textElem?.text).toBe('不該打擾的一句');
  // Browsers scroll by whole pixels, and rows have fractional heights.
  expect(Math.abs((await read.boundingBox())!.y - place!.y)).toBeLessThan(1);
});

test('a chat loads older messages again once it holds only the latest', async ({ app, page, sandbox }) => {
  const [user, peer] = sandbox.world.users as [User, User];
  sandbox.world.chatRooms = [];
  for (let index = 0; index < 30; index += 1) sandbox.sendChat(peer, user, `第${index}句`);
  const loadedIDs = async () => (await loadedMessages(page, peer)).map(({ msgID }) => msgID);
  await signInAndOpen(app, sandbox, peer);
  await page.getByText('第29句').hover();
  const scrollUntil = (isThere: () => Promise<void>) =>
    expect(async () => {
      await page.mouse.wheel(0, -1000);
      await isThere();
    }).toPass();
  await scrollUntil(() => expect(page.getByText('已加載全部消息')).toBeInViewport({ timeout: 100 }));
  const oldest = (await loadedIDs()).at(-1);

  // Simulates a gap in the stored messages, as after a long time offline: only the latest page of 20 is left.
  await page.evaluate((id) => {
    const state = workbench.state();
    const { messageReducer } = state;
    const latest = messageReducer.c2cMessageList[id]!.slice(0, 20);
    workbench.rewind({ ...state, messageReducer: { ...messageReducer, c2cMessageList: { [id]: latest } } });
  }, peer.info.ChatUserID);
  await scrollUntil(async () => expect(await loadedIDs()).toContain(oldest));
});

test('a message of any shape costs no more than its own bubble', async ({ app, page, sandbox }) => {
  const [user, peer] = sandbox.world.users as [User, User];
  await signInAndOpen(app, sandbox, peer);
  const room = privateRoom(sandbox.world, user.info.ChatUserID, peer.info.ChatUserID);
  const tower = { type: 0, width: 1, height: 1e9, url: 'nowhere' };
  const odd: unknown[] = [
    { elemType: ELEM.V2TIM_ELEM_TYPE_TEXT, textElem: { text: { a: 1 } } },
    { elemType: ELEM.V2TIM_ELEM_TYPE_IMAGE, imageElem: { imageList: 'none' } },
    { elemType: ELEM.V2TIM_ELEM_TYPE_IMAGE, imageElem: { imageList: [tower] } },
    { elemType: ELEM.V2TIM_ELEM_TYPE_SOUND, soundElem: { duration: -1e9 } },
    { elemType: ELEM.V2TIM_ELEM_TYPE_VIDEO, videoElem: [] },
    { elemType: ELEM.V2TIM_ELEM_TYPE_GROUP_TIPS, groupTipsElem: null },
    { elemType: 'x', customElem: { data: '{' } },
    { elemType: 11, timestamp: 1e300 },
  ];
  for (const content of odd) say(sandbox.world, room, peer.info.ChatUserID, content as Content);
  sandbox.sendChat(peer, user, '一切如常');
  await expect(page.getByText('一切如常')).toBeInViewport();
  await write(page, '我也是');
  await expect(page.getByText('我也是', { exact: true })).toBeInViewport();
});

test('the keyboard and the panels replace each other, and the input bar follows', async ({ app, page, sandbox }) => {
  const [, peer] = sandbox.world.users as [User, User];
  await signInAndOpen(app, sandbox, peer);
  const place = async () => Math.round((await field(page).boundingBox())!.y);
  const low = await place();
  const panelHeights = { emoji: 300, toolbox: 240 };

  await button(page, '表情').click();
  await expect.poll(place).toBe(low - panelHeights.emoji);
  await button(page, '更多').click();
  await expect.poll(place).toBe(low - panelHeights.toolbox);
  await field(page).focus();
  await expect.poll(place).toBe(low);
  await button(page, '表情').click();
  await expect.poll(place).toBe(low - panelHeights.emoji);
  await button(page, '鍵盤').click();
  await expect(field(page)).toBeFocused();
  await expect.poll(place).toBe(low);
  // The panel stays closed when the field loses the focus.
  await button(page, '聊天選項').click();
  await expect(page.getByRole('dialog', { name: '聊天選項' })).toBeVisible();
  await app.pressBack();
  await expect(button(page, '表情')).toBeVisible();
});

test('the back key goes one step at a time, also with a menu under another screen', async ({ app, page, sandbox }) => {
  const [, peer] = sandbox.world.users as [User, User];
  const menu = page.getByRole('dialog', { name: '聊天選項' });
  await signInAndOpen(app, sandbox, peer);
  await button(page, '表情').click();
  await button(page, '聊天選項').click();
  await menu.getByRole('button', { name: peer.info.NickName }).click();
  await expect.poll(() => app.routeName()).toBe('SelfMedia');
  await app.pressBack();
  expect(await app.routeName()).toBe('messagePrivateLetter');
  await app.pressBack();
  await expect(menu).toBeHidden();
  await expect(button(page, '😀')).toBeInViewport();
  await button(page, '聊天選項').click();
  await menu.getByRole('button', { name: '返回消息中心' }).click();
  await expect.poll(() => app.routeName()).toBe('notification');
  // The chat is closed, so that going back from the message centre does not open it again.
  expect(await app.depth()).toBe(2);
});
