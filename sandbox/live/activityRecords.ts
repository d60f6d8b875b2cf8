import type { ActivityLiveRoom } from '#/net/contract/live';
import { liveStream } from '../film';
import type { User } from '../account/people';

/** Live rooms: a title, its state (2 live, 0 notice, 4 replay) and whether it is for VIPs. */
const ROOMS: [title: string, status: number, permission: number][] = [
  ['週末夜跑直播：海濱十公里', 2, 1],
  ['音樂劇《渡口》彩排探班', 2, 1],
  ['阿梅教你做年菜', 2, 1],
  ['決賽前瞻：球評圓桌', 2, 2],
  ['深夜讀書會', 0, 1],
  ['離島日出四小時', 4, 1],
];

export const activityRooms = (url: string, users: User[]): ActivityLiveRoom[] =>
  ROOMS.map(([Title, Status, Permission], at) => ({
    ID: at + 1,
    Title,
    Content: `歡迎來到「${Title}」，文明發言，快樂聊天。`,
    CoverURL: `${url}/pictures/landscape/${700 + at}.webp`,
    Image: `${url}/pictures/landscape/${700 + at}.webp`,
    SourceURL: liveStream(url, 'landscape', 700 + at),
    UserID: users[at + 1]?.info.ID ?? 0,
    UserName: '',
    userLevel: at % 2 ? 0 : 1,
    Classify: { ID: 1, Name: '生活' },
    Permission,
    Status,
  }));
