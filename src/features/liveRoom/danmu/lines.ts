import type { LiveChatRecord } from '#/net/contract/liveChannel';

export interface GiftLine {
  type: 1;
  userId: number;
  name: string;
  avatarUrl?: string;
  giftName: string;
  giftNum: number;
  giftIcon: string;
}

export type DanmuLine = GiftLine | (LiveChatRecord & { type?: undefined });

/** The user ID of lines without a valid sender, such as the system's; they share its look. */
export const NO_USER = 0;

export const welcomeLine = (anchorName: string): DanmuLine => ({
  name: '系統',
  userId: NO_USER,
  message: `欢迎来到${anchorName}的直播间，喜欢记得点赞哦！请文明发言，Kestrovia会进行24小时巡查，传播不良信息将会被封禁账号。`,
});
