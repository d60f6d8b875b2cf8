import { random } from '../random';
import type { World } from '../world';
import type { ChatRoom } from './records';
import { ELEM, roomsOf, say, textOf } from './rooms';
import { answerTo, OPENERS } from './smallTalk';

const BEAT = 1000;
// The ages in seconds at which messages are answered: at a random beat between the first two. Messages that are too old,
// such as those of the sample chats, stay unanswered.
const QUICKEST = 2;
const SLOWEST = 7;
const TOO_OLD = 60;

/** Simulates people who answer chat messages. Returns a function that stops the simulation. */
export function startReplies(getWorld: () => World, dice = random(Date.now())) {
  /** A member who can be simulated, because no real client is signed in as them. */
  function pickSpeaker({ members }: ChatRoom, present: Set<string>) {
    const others = members.filter((member) => !present.has(member));
    return others.length ? dice.pick(others) : undefined;
  }

  const lastTextOf = ({ messages }: ChatRoom, member: string) =>
    messages.findLast(({ sender }) => sender === member)?.textElem?.text ?? '';

  function beat() {
    const world = getWorld();
    const present = new Set(
      [...world.connections].flatMap(({ path, owner }) => (path === '/chat' && owner ? [owner] : [])),
    );
    const rooms = new Set([...present].flatMap((member) => roomsOf(world, member)));
    for (const room of rooms) {
      const last = room.messages.at(-1)!;
      const age = world.now() / 1000 - last.timestamp;
      const isWaiting = present.has(last.sender) && last.elemType !== ELEM.V2TIM_ELEM_TYPE_GROUP_TIPS;
      if (!isWaiting || age < QUICKEST || age > TOO_OLD) continue;
      if (age < SLOWEST && dice.chance(0.7)) continue;
      const speaker = pickSpeaker(room, present);
      if (speaker) say(world, room, speaker, textOf(answerTo(last, lastTextOf(room, speaker), dice)));
    }
    // Every four minutes on average, one of the simulated people starts a conversation.
    const chats = [...rooms].filter(({ group }) => !group);
    if (!chats.length || !dice.chance(BEAT / (4 * 60_000))) return;
    const room = dice.pick(chats);
    const speaker = pickSpeaker(room, present);
    if (speaker) say(world, room, speaker, textOf(dice.pick(OPENERS)));
  }

  const timer = setInterval(beat, BEAT);
  return () => clearInterval(timer);
}
