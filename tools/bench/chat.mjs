import { importSandbox } from '../project.mjs';
import { fling, scrollThrough } from './shared/scrolling.mjs';

const COUNT = 5000;
const SENTENCES = [
  '好的',
  '今晚一起吃飯嗎？',
  '剛剛看了那部電影，最後半小時的反轉完全沒有想到，結局真的很好看。',
  '收到！',
];
const SECONDS_APART = 97;
/** Scrolling speed in pixels per second. */
const PACE = 1000;

/** A line for the sandbox's sample chats: a picture, a voice message or, most often, a numbered text. */
function lineAt(index) {
  if (index % 11 === 0) return `[picture street-${index % 7}]`;
  if (index % 17 === 0) return `[voice ${index % 60}]`;
  return `${index} ${SENTENCES[index % SENTENCES.length]}`;
}

/** Runs in the page: scrolls up through the chat, and returns the farthest that a row has jumped within one frame. */
async function findWorstJump([pace, seconds]) {
  const scroller = document
    .elementsFromPoint(innerWidth / 2, innerHeight / 2)
    .find((element) => getComputedStyle(element).overflowY === 'auto');
  const { port1, port2 } = new MessageChannel();
  /** Resolves after the next frame is rendered: a message posted during a frame is delivered after it. */
  const nextPicture = () =>
    new Promise((resolve) => {
      port1.onmessage = () => resolve(performance.now());
      requestAnimationFrame(() => port2.postMessage(0));
    });
  /** The places of the numbered texts between the header, 60 px high, and the input with its 80 px. */
  const placesOf = () =>
    new Map(
      [...scroller.querySelectorAll('div[dir=auto]')]
        .map((row) => [row.textContent, row.getBoundingClientRect().top])
        .filter(([text, top]) => /^\d+ /.test(text) && top > 60 && top < innerHeight - 80),
    );
  let worst = 0;
  let time = performance.now();
  const end = time + seconds * 1000;
  while (time < end) {
    // The benchmark does not scroll between the two looks, so a row that has moved has jumped.
    const before = placesOf();
    const now = await nextPicture();
    for (const [text, top] of placesOf())
      if (before.has(text)) worst = Math.max(worst, Math.abs(top - before.get(text)));
    scroller.scrollBy(0, (-pace * (now - time)) / 1000);
    time = now;
  }
  return worst;
}

/** Opens and scrolls a chat of 5,000 stored messages, and one whose older messages load page by page. */
export default async function measureChat({ sandbox, openSignedIn }) {
  const { privateRoom, say, textOf } = await importSandbox('messages/rooms');
  const { contentOf } = await importSandbox('messages/samples');
  const [user, peer] = sandbox.world.users;
  const own = user.info.ChatUserID;
  const other = peer.info.ChatUserID;
  const room = privateRoom(sandbox.world, own, other);
  const now = Math.floor(Date.now() / 1000);
  room.messages = Array.from({ length: COUNT }, (_, index) => ({
    ...contentOf(sandbox.world, user, lineAt(index)),
    msgID: `m${index}`,
    seq: index + 1,
    timestamp: now - (COUNT - index) * SECONDS_APART,
    sender: index % 3 ? own : other,
  }));

  async function openChats() {
    const phone = await openSignedIn();
    await phone.page.waitForFunction(() => globalThis.workbench.state().authReducer.chatUserData.ChatUserID);
    return { ...phone, isUpwards: true };
  }
  const enter = ({ page }) =>
    page.evaluate(
      async ([chatUserId, newest]) => {
        const start = performance.now();
        globalThis.workbench.push('messagePrivateLetter', { chatUserId, nickName: '朋友' });
        while (!document.body.textContent.includes(newest)) await new Promise(requestAnimationFrame);
        return performance.now() - start;
      },
      [other, room.messages.at(-1).textElem.text],
    );

  // Stores the messages as if they had been read in an earlier session.
  const full = await openChats();
  await full.page.evaluate(
    ([id, messages]) => {
      const { state, rewind } = globalThis.workbench;
      const { messageReducer, ...rest } = state();
      rewind({ ...rest, messageReducer: { ...messageReducer, c2cMessageList: { [id]: messages } } });
    },
    [other, room.messages.map((message) => ({ ...message, isSelf: message.sender === own, progress: 100 })).reverse()],
  );
  await full.slowDown();
  const wait = await enter(full);
  // Moved by hand first, since an untouched chat keeps scrolling to its end.
  await fling(full, 1);
  const lines = [`Opens at its end after ${wait.toFixed(0)} ms`, ...(await scrollThrough(full))];

  const paged = await openChats();
  await enter(paged);
  await fling(paged, 1);
  await paged.slowDown();
  const talk = setInterval(() => say(sandbox.world, room, other, textOf('還有一句')), 1000);
  const worst = await paged.page.evaluate(findWorstJump, [PACE, 20]);
  clearInterval(talk);
  const loaded = await paged.page.evaluate(
    (id) => globalThis.workbench.state().messageReducer.c2cMessageList[id].length,
    other,
  );
  return [
    ...lines,
    `While ${room.messages.length - COUNT} new messages came in and the chat grew to ${loaded}, no row jumped by more than ${worst.toFixed(1)} px`,
  ];
}
