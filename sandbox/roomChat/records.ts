import type { RoomChatMessage } from '#/net/contract/comments';
import { random, type Random } from '../random';
import type { User } from '../account/people';
import type { Basis } from '../basis';

const REMARKS = [
  '大家好，剛剛進來',
  '畫面好清楚',
  '等這一段等了好久',
  '有人知道背景音樂叫什麼嗎？',
  '一邊吃飯一邊看',
  '哈哈哈太有趣了',
  '之後會有重播嗎？',
  '我們全家都在看',
  '從台中來報到',
  '在巴士上看，差點坐過站',
  '這個環節安排得真好，希望下次可以再長一點，完全看不夠',
  '剛才那一幕太精彩了',
  '支持支持',
  '聲音可以再大一點嗎',
  '已經分享給朋友了',
  '每一集都沒有錯過',
];

/** A chat message by a random sample user at the given time. */
export function remark(users: User[], time: number, { pick }: Random): RoomChatMessage {
  const { ID, NickName } = pick(users.slice(1)).info;
  return { UserID: ID, UserName: NickName, Text: pick(REMARKS), CreatedAt: Math.round(time / 1000) };
}

const TOPICS = ['tv_1', 'tv_2', 'tv_3', 'tv_4', 'live_1', 'live_2', 'live_3', 'live_4'];
const PAUSE = 90_000;

/** The chat history of each room, newest first. */
export const roomMessages = ({ users, now }: Basis) =>
  new Map(
    TOPICS.map((topic, at) => {
      const dice = random(at + 1);
      const said = Array.from({ length: dice.int(14, 36) }, (_, age) => remark(users, now - (age + 1) * PAUSE, dice));
      return [topic, said];
    }),
  );
