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

export const welcomeLine = (anchorName: string): DanmuLine => ({
  name: '系統',
  userId: 0,
  message: `欢迎来到${anchorName}的直播间，喜欢记得点赞哦！请文明发言，Kestrovia会进行24小时巡查，传播不良信息将会被封禁账号。`,
});
