import type { World } from '../world';
import { random } from '../random';
import { answerTo, OPENERS } from './smallTalk';
import type { ChatRoom } from './records';
import { ELEM, roomsOf, say, textOf } from './rooms';

const BEAT = 1000;
/** In seconds. */
const QUICKEST = 2;
const SLOWEST = 7;
const FORGOTTEN = 60;

/** Lets the people of the sandbox talk with whoever has the chats open. Gives the function that silences them. */
export function startCompany(getWorld: () => World, dice = random(Date.now())) {
  /** Somebody of the room who has no window of their own open. */
  function pickSpeaker({ members }: ChatRoom, isThere: (member: string) => boolean) {
    const others = members.filter((member) => !isThere(member));
    return others.length ? dice.pick(others) : undefined;
  }

  const lastTextOf = ({ messages }: ChatRoom, member: string) =>
    messages.findLast(({ sender }) => sender === member)?.textElem?.text ?? '';

  function beat() {
    const world = getWorld();
    const present = new Set([...world.connections].filter(({ path }) => path === '/chat').map(({ owner }) => owner));
    const isThere = (member: string) => present.has(member);
    const rooms = new Set([...present].flatMap((member) => (member ? roomsOf(world, member) : [])));
    for (const room of rooms) {
      const last = room.messages.at(-1)!;
      const age = world.now() / 1000 - last.timestamp;
      const isWaiting = isThere(last.sender) && last.elemType !== ELEM.V2TIM_ELEM_TYPE_GROUP_TIPS;
      if (!isWaiting || age < QUICKEST || age > FORGOTTEN || (age < SLOWEST && dice.chance(0.7))) continue;
      const speaker = pickSpeaker(room, isThere);
      if (speaker) say(world, room, speaker, textOf(answerTo(last, lastTextOf(room, speaker), dice)));
    }
    // Every few minutes somebody has something to say.
    if (!rooms.size || !dice.chance(1 / 240)) return;
    const room = dice.pick([...rooms].filter(({ group }) => !group));
    const speaker = room && pickSpeaker(room, isThere);
    if (speaker) say(world, room, speaker, textOf(dice.pick(OPENERS)));
  }

  const timer = setInterval(beat, BEAT);
  return () => clearInterval(timer);
}
