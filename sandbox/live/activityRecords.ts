import type { ActivityLiveRoom } from '#/net/contract/live';
import type { User } from '../account/people';
import { pictureOf } from '../content/picture';
import { liveStream } from '../film';
import { filmedNumber, type Subject } from '../pictures/subject';
import { STATUS } from './samples';

const { notice, living, replay } = STATUS;

/** The live rooms of the main service. `permission` 2 is for VIPs only; `host` is the index of a sample user. */
const ROOMS: [title: string, status: number, permission: number, host: number, shows: Subject][] = [
  ['週末晨跑直播：海濱十公里', living, 1, 9, 'running'],
  ['音樂劇《渡口》彩排探班', living, 1, 5, 'stage'],
  ['阿梅教你做年菜', living, 1, 2, 'food'],
  ['決賽前瞻：球評圓桌', living, 2, 17, 'sport'],
  ['深夜讀書會', notice, 1, 19, 'books'],
  ['離島日出四小時', replay, 1, 7, 'beach'],
];

export const activityRooms = (url: string, users: User[]): ActivityLiveRoom[] =>
  ROOMS.map(([Title, Status, Permission, host, shows], index) => ({
    ID: index + 1,
    Title,
    Content: `歡迎來到「${Title}」，文明發言，快樂聊天。`,
    CoverURL: pictureOf(url, shows, filmedNumber(shows)),
    // Players cache by address, so the streams need other numbers than those of the TV channels.
    SourceURL: liveStream(url, shows, 700 + index),
    UserID: users[host]!.info.ID,
    UserName: '',
    userLevel: index % 2 ? 0 : 1,
    Classify: { ID: 1, Name: '生活' },
    Permission,
    Status,
  }));
