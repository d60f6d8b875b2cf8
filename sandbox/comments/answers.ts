import { setLike } from '../account/marks';
import { userOf } from '../account/users';
import { acknowledge, main, page, refuse } from '../service';
import { countTask } from '../tasks/count';
import type { World } from '../world';

/** The number of comments, without replies, on an item (type 6) or an episode (type 5). */
export const countComments = (world: World, TargetType: number, TargetID: number, VideoID?: number) =>
  world.comments.below({ TargetType, TargetID, VideoID }).filter(({ CommentID }) => !CommentID).length;

function writerOf(world: World, UserID: number) {
  const { NickName, Portrait } = userOf(world, UserID).info;
  return { UserID, NickName, Portrait };
}

main('/CommentHandler/GetComments', ({ body, visitor, world }) => {
  const { CommentID = 0, UserID } = body.Condition;
  const thread = world.comments.below(body.Condition);
  const found = thread
    .filter((comment) => comment.CommentID === CommentID && (!UserID || comment.UserID === UserID))
    .sort((a, b) => b.CommentTime - a.CommentTime || b.ID - a.ID);
  // Comments are sorted newest first, replies oldest first.
  if (CommentID) found.reverse();
  const { items, counts } = page(found, body);
  const CommentList = items.map(({ UserID: writer, ReplyUserID, ...comment }) => ({
    ...comment,
    User: writerOf(world, writer),
    ReplyUser: ReplyUserID ? writerOf(world, ReplyUserID) : {},
    CommentCount: thread.filter((other) => other.CommentID === comment.ID).length,
    LightStatus: visitor?.likes.has(`comment:${comment.ID}`) ? 2 : 1,
  }));
  return { CommentList, ...counts };
});

main('/CommentHandler/CreateComment', ({ body: { Comment }, user, world }) => {
  if (!Comment.Content.trim()) refuse(1001, '請輸入評論內容');
  world.comments.below(Comment).push({
    ID: world.comments.nextID(),
    Content: Comment.Content,
    CommentTime: Math.floor(world.now() / 1000),
    LightCount: 0,
    TargetID: Number(Comment.TargetID),
    CommentID: Comment.CommentID ?? 0,
    UserID: user.info.ID,
    ReplyUserID: Comment.ReplyUserID,
  });
  countTask(world, user, 'Comment');
  return {};
});

main('/CommentHandler/LightCollection', ({ body, user, world }) => {
  const comment = world.comments.find(body.CommentID) ?? refuse(1001, '評論不存在');
  const key = `comment:${comment.ID}`;
  comment.LightCount += setLike(user, key, !user.likes.has(key));
  return {};
});

main('/CommentHandler/GetLiveComment', ({ body, world }) => {
  const { items, counts } = page(world.roomMessages.get(body.Condition.LiveRoom) ?? [], body);
  return { CommentList: items, ...counts };
});

acknowledge('/CommentHandler/DeleteComment', '/CommentHandler/GetCommentCount');
