import type { RoomChatMessage } from '#/net/contract/comments';
import type { User } from '../account/people';
import type { Basis } from '../basis';
import { random, type Random } from '../random';
import { linesOf, talkTopics } from './texts';

/** Number of the latest messages that a new one does not repeat. */
const REMEMBERED = 16;

/** A chat message by a random sample user at the given time. `earlier` are the room's messages, newest first. */
export function remark(
  topic: string,
  earlier: readonly RoomChatMessage[],
  users: User[],
  time: number,
  { pick }: Random,
): RoomChatMessage {
  const latest = earlier.slice(0, REMEMBERED).map(({ Text }) => Text);
  const { ID, NickName } = pick(users.slice(1)).info;
  const Text = pick(linesOf(topic).filter((line) => !latest.includes(line)));
  return { UserID: ID, UserName: NickName, Text, CreatedAt: Math.round(time / 1000) };
}

const PAUSE = 90_000;

/** The chat history of each room, newest first. */
export const roomMessages = ({ users, now }: Basis) =>
  new Map(
    talkTopics.map((topic, index) => {
      const dice = random(index + 1);
      let said: RoomChatMessage[] = [];
      for (let age = dice.int(14, 36); age > 0; age--) {
        said = [remark(topic, said, users, now - age * PAUSE, dice), ...said];
      }
      return [topic, said];
    }),
  );
