import type { CommentRecord, CommentTarget } from '#/net/contract/comments';
import type { Basis } from '../basis';
import { KIND } from '../content/categories';
import type { StoredItem } from '../content/items';
import { HOUR } from '../durations';
import type { StoredResource } from '../hall/resource';
import { random } from '../random';
import { type Talk, TALKS } from './texts';
import { OWN_TALKS } from './threads';

interface StoredComment extends Omit<CommentRecord, 'User' | 'ReplyUser' | 'LightStatus' | 'CommentCount'> {
  UserID: number;
  ReplyUserID?: number;
}

/** An item or episode that has comments. */
interface Work {
  /** Seeds the random choices; the comments' IDs start at this number times 1000. */
  number: number;
  TargetID: number;
  authorID: number;
  /** The publishing time in seconds. */
  publishedAt: number;
  /** The item's likes. A few of its comments have up to half as many, most of them hardly any. */
  likes: number;
  talks: Talk[];
  /** Comments written for this item alone; they are always included. */
  ownTalks?: Talk[];
}

export const TARGET_TYPE = { programme: 5, item: 6 };
const FIRST_EPISODE_NUMBER = 1_000_000;
const LONGEST_WAIT = (72 * HOUR) / 1000;

function createThread(
  { number, TargetID, authorID, publishedAt, likes, talks, ownTalks = [] }: Work,
  { users, now }: Basis,
) {
  const { real, pick, chance } = random(number);
  const thread: StoredComment[] = [];
  // The sample login has written no comments yet.
  const readers = users.slice(1).filter(({ info }) => info.ID !== authorID);

  function add(Content: string, after: number, reply?: Partial<StoredComment>) {
    // Replies follow each other faster than comments, which leaves time for further ones.
    const wait = Math.min(now / 1000 - after, LONGEST_WAIT) / (reply ? 4 : 1);
    const comment = {
      ID: number * 1000 + thread.length + 1,
      Content,
      CommentTime: after + Math.floor(real(0, wait)),
      LightCount: Math.floor(real(0, 1) ** 4 * likes * (reply ? 0.02 : 0.5)),
      TargetID,
      CommentID: 0,
      UserID: pick(readers).info.ID,
      ...reply,
    };
    thread.push(comment);
    return comment;
  }

  // Some items have no general comments; new ones and those with comments of their own have fewer.
  const usualShare = chance(0.08) ? 0 : real(0.2, 1);
  const share = (usualShare * Math.min(1, (now - publishedAt * 1000) / (12 * HOUR))) / (ownTalks.length ? 4 : 1);
  for (const talk of [...talks.filter(() => chance(share)), ...ownTalks]) {
    const [text, ...replies] = talk;
    const root = add(text, publishedAt);
    if (!ownTalks.includes(talk) && !chance(0.7)) continue;
    let last = root;
    replies.forEach((reply, index) => {
      last = add(reply, last.CommentTime, {
        CommentID: root.ID,
        ...(index === 0 && { UserID: authorID }),
        ...(index > 1 && chance(0.5) && { ReplyUserID: last.UserID }),
      });
    });
  }
  return thread;
}

const keyOf = ({ TargetType, TargetID, VideoID = 0 }: CommentTarget) => `${TargetType}-${TargetID}-${VideoID}`;

/** Generates the comments and replies of all items and episodes, each when first requested. */
export function createComments(items: StoredItem[], resources: StoredResource[], basis: Basis) {
  const works = new Map<string, Work>();
  for (const { ID, UserID, PublishTime, ItemType, CategoryKind, LikeNum = 0 } of items) {
    works.set(keyOf({ TargetType: TARGET_TYPE.item, TargetID: ID }), {
      number: ID,
      TargetID: ID,
      authorID: UserID,
      publishedAt: PublishTime,
      likes: LikeNum,
      ownTalks: OWN_TALKS[ID],
      talks: ItemType === 2 ? TALKS.video : CategoryKind === KIND.headline ? TALKS.headline : TALKS.article,
    });
  }
  for (const { ID, UserID, Videos } of resources) {
    // A programme also has comments of its own, numbered like those of an episode before the first.
    const whole = { ID: 0, PublicAt: Videos[0]?.PublicAt ?? 0, LikeStat: Videos[0]?.LikeStat ?? 0 };
    for (const episode of [whole, ...Videos]) {
      works.set(keyOf({ TargetType: TARGET_TYPE.programme, TargetID: ID, VideoID: episode.ID }), {
        number: FIRST_EPISODE_NUMBER + (episode.ID || ID * 1000),
        TargetID: ID,
        authorID: UserID,
        publishedAt: episode.PublicAt,
        likes: episode.LikeStat,
        talks: TALKS.episode,
      });
    }
  }

  const threads = new Map<string, StoredComment[]>();
  // Higher than all generated IDs.
  let lastID = 2_000_000_000;
  return {
    /** The stored list itself: callers add their comments to it. */
    below(target: CommentTarget) {
      const key = keyOf(target);
      const work = works.get(key);
      const thread = threads.get(key) ?? (work ? createThread(work, basis) : []);
      threads.set(key, thread);
      return thread;
    },
    find: (id: number) => [...threads.values()].flat().find(({ ID }) => ID === id),
    nextID: () => ++lastID,
  };
}
