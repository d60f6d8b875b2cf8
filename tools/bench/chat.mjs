import { importSandbox } from '../project.mjs';
import { fling, scrollThrough } from './shared/scrolling.mjs';

const COUNT = 5000;
const WORDS = [
  '好的',
  '今晚一起吃飯嗎？',
  '剛剛看了那部電影，最後半小時的反轉完全沒有想到，結局真的很好看。',
  '收到！',
];
/** Scrolling speed in pixels per second. */
const PACE = 1000;

/** A long chat of texts with some pictures and voice messages. */
function fill(room, url, now) {
  const [one, other] = room.members;
  const pictures = (name) =>
    [0, 1, 2].map((type) => ({ type, url: `${url}/pictures/subject/${name}.webp`, width: 800, height: 450 }));
  room.messages = Array.from({ length: COUNT }, (_, index) => ({
    msgID: `m${index}`,
    seq: index + 1,
    timestamp: now - (COUNT - index) * 97,
    sender: index % 3 ? one : other,
    ...(index % 11 === 4
      ? { elemType: 3, imageElem: { imageList: pictures(`street-${index % 7}`) } }
      : index % 17 === 7
        ? { elemType: 4, soundElem: { url: `${url}/media/melody.m4a`, duration: index % 60 } }
        : { elemType: 1, textElem: { text: `${index} ${WORDS[index % WORDS.length]}` } }),
  }));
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
  /** The places of the numbered texts between the header and the input. */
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
    const scrolled = placesOf();
    const now = await nextPicture();
    for (const [text, top] of placesOf()) {
      if (scrolled.has(text)) worst = Math.max(worst, Math.abs(top - scrolled.get(text)));
    }
    scroller.scrollBy(0, (-pace * (now - time)) / 1000);
    time = now;
  }
  return worst;
}

/** Opens and scrolls a chat of 5,000 stored messages, and one whose older messages load page by page. */
export default async function measureChat({ sandbox, openSignedIn }) {
  const { privateRoom, say, textOf } = await importSandbox('messages/rooms');
  const [user, peer] = sandbox.world.users;
  const own = user.info.ChatUserID;
  const other = peer.info.ChatUserID;
  const room = privateRoom(sandbox.world, own, other);
  fill(room, sandbox.url, Math.floor(Date.now() / 1000));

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
  let told = 0;
  const talk = setInterval(() => say(sandbox.world, room, other, textOf(`新的第${(told += 1)}句`)), 1000);
  const worst = await paged.page.evaluate(findWorstJump, [PACE, 20]);
  clearInterval(talk);
  const loaded = await paged.page.evaluate(
    (id) => globalThis.workbench.state().messageReducer.c2cMessageList[id].length,
    other,
  );
  return [
    ...lines,
    `While ${told} new messages came in and the chat grew to ${loaded}, no row jumped by more than ${worst.toFixed(1)} px`,
  ];
}
