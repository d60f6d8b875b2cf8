import type { RoomChatMessage } from '#/net/contract/comments';
import type { Basis } from '../basis';
import { random, type Random } from '../random';
import { linesOf, talkTopics } from './texts';

/** Number of the latest messages that a new one does not repeat. Each room has more texts than that. */
const REMEMBERED = 16;

/** A chat message by a random sample user. `earlier` are the room's messages, newest first. */
export function remark(
  topic: string,
  earlier: RoomChatMessage[],
  { users, now }: Omit<Basis, 'url'>,
  { pick }: Random,
) {
  const latest = earlier.slice(0, REMEMBERED).map(({ Text }) => Text);
  // The first user is the sample login.
  const { ID, NickName } = pick(users.slice(1)).info;
  const Text = pick(linesOf(topic).filter((line) => !latest.includes(line)));
  return { UserID: ID, UserName: NickName, Text, CreatedAt: Math.round(now / 1000) };
}

/** Milliseconds between two messages of the history. */
const PAUSE = 90_000;

/** The chat history of each room, newest first. */
export const roomMessages = ({ users, now }: Basis) =>
  new Map(
    talkTopics.map((topic, index) => {
      const dice = random(index + 1);
      let said: RoomChatMessage[] = [];
      for (let left = dice.int(14, 36); left > 0; left--) {
        said = [remark(topic, said, { users, now: now - left * PAUSE }, dice), ...said];
      }
      return [topic, said];
    }),
  );
