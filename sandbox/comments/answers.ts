import { acknowledge, main, nextID, page, refuse } from '../service';
import type { World } from '../world';
import { toggle } from '../account/marks';
import { userOf } from '../account/users';

export const countComments = (world: World, type: number, id: number) =>
  world.comments.filter(({ TargetType, TargetID }) => TargetType === type && TargetID === id).length;

const repliesTo = (world: World, id: number) => world.comments.filter(({ ParentID }) => ParentID === id);

main('/CommentHandler/GetComments', ({ body, visitor, world }) => {
  const { TargetType, TargetID, CommentID, UserID } = body.Condition;
  const found = world.comments
    .filter((comment) => comment.ParentID === CommentID && (!UserID || comment.UserID === UserID))
    .filter((comment) => CommentID || (comment.TargetType === TargetType && comment.TargetID === TargetID))
    .sort((a, b) => b.CommentTime - a.CommentTime);
  const { items, counts } = page(found, body);
  const CommentList = items.map((comment) => {
    const { NickName, Portrait, ID } = userOf(world, comment.UserID).info;
    return {
      ...comment,
      User: { UserID: ID, NickName, Portrait },
      CommentCount: repliesTo(world, comment.ID).length,
      LightStatus: visitor?.likes.has(`comment:${comment.ID}`) ? 2 : 1,
    };
  });
  return { CommentList, ...counts };
});

main('/CommentHandler/CreateComment', ({ body: { Comment }, user, world }) => {
  if (!Comment.Content.trim()) refuse(1001, '請輸入評論內容');
  world.comments.push({
    ID: nextID(world.comments),
    Content: Comment.Content,
    CommentTime: Math.floor(world.now() / 1000),
    LightCount: 0,
    TargetID: Comment.TargetID,
    TargetType: Comment.TargetType,
    ParentID: Comment.CommentID,
    UserID: user.info.ID,
  });
  return {};
});

main('/CommentHandler/LightCollection', ({ body, user, world }) => {
  const comment = world.comments.find(({ ID }) => ID === body.CommentID) ?? refuse(1001, '評論不存在');
  const key = `comment:${comment.ID}`;
  comment.LightCount += toggle(user.likes, key, !user.likes.has(key));
  return {};
});

main('/CommentHandler/GetLiveComment', ({ body, world }) => {
  const { items, counts } = page(world.roomMessages.get(body.Condition.LiveRoom) ?? [], body);
  return { CommentList: items, ...counts };
});

acknowledge('/CommentHandler/DeleteComment', '/CommentHandler/GetCommentCount');
