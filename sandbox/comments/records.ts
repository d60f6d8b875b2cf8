import type { CommentRecord } from '#/net/contract/comments';
import type { User } from '../account/people';
import { HOUR } from '../dates';
import { random } from '../random';
import { COMMENTS } from './texts';

export interface StoredComment extends Omit<CommentRecord, 'User' | 'LightStatus' | 'CommentCount'> {
  UserID: number;
  TargetType: number;
  /** The comment that this one replies to, or 0. */
  ParentID: number;
}

/** Comments below items (target type 6) and programmes (5), some with replies. */
export function createComments(targets: { type: number; id: number }[], users: User[], now: number): StoredComment[] {
  const { int, pick, chance } = random(37);
  const comments: StoredComment[] = [];
  const add = (type: number, id: number, parent: number, hours: number) => {
    comments.push({
      ID: comments.length + 1,
      Content: pick(COMMENTS),
      CommentTime: Math.floor(now / 1000) - Math.floor(hours * HOUR),
      LightCount: int(0, 260),
      TargetID: id,
      TargetType: type,
      ParentID: parent,
      UserID: pick(users).info.ID,
    });
    return comments.length;
  };
  for (const { type, id } of targets) {
    for (let left = int(0, 14); left > 0; left--) {
      const comment = add(type, id, 0, left * 2 + 1);
      if (chance(0.25)) add(type, id, comment, left);
    }
  }
  return comments;
}
