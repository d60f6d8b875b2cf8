import type { MessageType } from '#/net/contract/messages';
import { publicUser } from '../account/users';
import { KIND } from '../content/categories';
import { HOUR } from '../durations';
import type { User, World } from '../world';
import { READ, UNREAD } from './records';

/** Fills a user's notices: likes, comments and fans, and announcements of the company. */
export function fillNotices(world: World, user: User) {
  const others = world.users.filter((other) => other !== user);
  const own = world.items.filter(
    ({ CategoryKind, UserID }) => CategoryKind === KIND.shortVideo && UserID === user.info.ID,
  );
  const notices: [Type: MessageType, Title: string, Content: string][] = [
    [1, '評論了你的作品', '這個方法試過了，真的有效。'],
    [1, '評論了你的作品', '求背景音樂！'],
    [2, '贊了你的作品', ''],
    [2, '贊了你的作品', ''],
    [2, '贊了你的作品', ''],
    [3, '關註了你', ''],
    [3, '關註了你', ''],
    [4, '系統通知', `您的作品《${own[0]!.Title}》已通過審核。`],
    [4, '系統通知', 'VIP 會員權益升級：新增四部獨家影片。'],
  ];
  user.notices = notices.map(([Type, Title, Content], index) => {
    const from = others[index * 2]!;
    const about = own[index % own.length]!;
    return {
      ID: index + 1,
      Type,
      Content,
      Title: Type === 4 ? Title : `${from.info.NickName} ${Title}`,
      Status: index % 3 ? READ : UNREAD,
      Name: about.Title,
      Images: about.CoverURL,
      SourceID: about.ID,
      Source: 'video',
      UserID: user.info.ID,
      RelationUserID: from.info.ID,
      RelationUser: publicUser(from, user),
      CreatedAt: Math.floor((world.now() - (index + 1) * 5 * HOUR) / 1000),
    };
  });
}
