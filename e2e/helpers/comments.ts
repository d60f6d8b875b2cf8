import type { Page } from '@playwright/test';
import type { CommentTarget } from '#/net/contract/comments';
import type { Sandbox } from '../../sandbox/server';
import type { User } from '../../sandbox/world';

export const GET_COMMENTS = '/CommentHandler/GetComments';
export const CREATE_COMMENT = '/CommentHandler/CreateComment';
export const LIKE_COMMENT = '/CommentHandler/LightCollection';

/** Replaces the comments on an item by 第1樓, 第2樓…, newest first, and gives the first one the replies 第1答, 第2答… */
export function setComments({ world }: Sandbox, target: CommentTarget, count: number, replyCount = 0) {
  const [, commenter, replier] = world.users as [User, User, User];
  const create = ({ info }: User, index: number, ending: string, CommentID = 0) => ({
    ID: world.comments.nextID(),
    Content: `第${index + 1}${ending}`,
    CommentTime: Math.floor(world.now() / 1000) - 600 * (index + 1),
    LightCount: 3,
    TargetID: Number(target.TargetID),
    CommentID,
    UserID: info.ID,
  });
  const comments = Array.from({ length: count }, (_, index) => create(commenter, index, '樓'));
  const replies = Array.from({ length: replyCount }, (_, index) => create(replier, index, '答', comments[0]!.ID));
  const thread = world.comments.below(target);
  thread.splice(0, thread.length, ...comments, ...replies);
  return comments;
}

/** The innermost list item that contains the text, on the current screen. */
export const rowOf = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text }).last();
