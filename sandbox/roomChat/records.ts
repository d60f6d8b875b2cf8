import type { RoomChatMessage } from '#/net/contract/comments';
import type { User } from '../account/people';
import type { Basis } from '../basis';
import { random, type Random } from '../random';
import { linesOf, talkTopics } from './texts';

/** Number of the latest messages that a new one does not repeat. */
const REMEMBERED = 16;

interface Moment {
  topic: string;
  /** The room's messages, newest first. */
  earlier: readonly RoomChatMessage[];
  users: User[];
  time: number;
  dice: Random;
}

/** A chat message by a random sample user. */
export function remark({ topic, earlier, users, time, dice }: Moment): RoomChatMessage {
  const latest = earlier.slice(0, REMEMBERED).map(({ Text }) => Text);
  // The first user is the sample login.
  const { ID, NickName } = dice.pick(users.slice(1)).info;
  const Text = dice.pick(linesOf(topic).filter((line) => !latest.includes(line)));
  return { UserID: ID, UserName: NickName, Text, CreatedAt: Math.round(time / 1000) };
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
        said = [remark({ topic, earlier: said, users, time: now - left * PAUSE, dice }), ...said];
      }
      return [topic, said];
    }),
  );
