import type { Page } from '@playwright/test';
import type { CommentTarget } from '#/net/contract/comments';
import type { Sandbox } from '../../sandbox/server';

export const GET_COMMENTS = '/CommentHandler/GetComments';
export const CREATE_COMMENT = '/CommentHandler/CreateComment';
export const LIKE_COMMENT = '/CommentHandler/LightCollection';

/** Replaces the comments on an item: 第1樓, 第2樓…, newest first, each with 3 likes. The first one has the replies 第1答, 第2答… */
export function setComments({ world }: Sandbox, target: CommentTarget, count: number, replies = 0) {
  const write = (Content: string, age: number, CommentID = 0) => ({
    ID: world.comments.nextID(),
    Content,
    CommentTime: Math.floor(world.now() / 1000) - 600 * age,
    LightCount: 3,
    TargetID: Number(target.TargetID),
    CommentID,
    UserID: world.users[CommentID ? 2 : 1]!.info.ID,
  });
  const comments = Array.from({ length: count }, (_, index) => write(`第${index + 1}樓`, index + 1));
  const answers = Array.from({ length: replies }, (_, index) => write(`第${index + 1}答`, index + 1, comments[0]!.ID));
  world.comments.below(target).splice(0, Infinity, ...comments, ...answers);
  return comments;
}

/** The innermost list item that contains the text, on the current screen. */
export const rowOf = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text }).last();
