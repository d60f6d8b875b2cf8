import type { TvChannel, TvTurn } from '#/net/contract/live';
import type { Basis } from '../basis';
import { liveStream } from '../film';
import type { Subject } from '../pictures/subject';
import { random } from '../random';

const CHANNELS: [name: string, onAir: Subject, ...programmes: string[]][] = [
  ['Kestro 新聞台', 'studio', '整點新聞', '財經速遞', '交通與天氣', '城市話題', '新聞追蹤', '國際視野'],
  ['Kestro 電影台', 'cinema', '經典重溫', '食神小館', '霓虹下的人', '影人訪談', '最後一班渡輪', '星空旅人'],
  ['Kestro 生活台', 'food', '一起做瑜伽', '阿梅的廚房', '離島日記', '綠手指', '一日店長', '荒野廚房'],
  ['Kestro 體育台', 'sport', '體育快報', '經典賽事', '攀岩世界盃', '球迷熱線', '直播：週末大戰', '賽後分析'],
  ['Kestro 兒童台', 'cat', '紙船大冒險', '數字小火車', '機械貓偵探', '故事時間', '動物朋友', '唱遊樂園'],
  ['Kestro 紀錄台', 'forest', '香港的樹', '冰與海', '手藝人', '深夜的工人', '老照片', '星空'],
];

/** What the channels show, for `tools/media.mjs` to film. */
export const ON_AIR = CHANNELS.map(([, onAir]) => onAir);

export const tvRecords = ({ url }: Basis) => ({
  tvChannels: CHANNELS.map(([Title, onAir], index): TvChannel => ({
    ID: index + 1,
    Title,
    // "新聞" for "Kestro 新聞台".
    Image: `${url}/pictures/channel/${encodeURIComponent(Title.slice(-3, -1))}.webp`,
    Permission: onAir === 'cinema' ? 2 : 1,
    // Not from 700 like the activity lives: some show the same film, and players cache by address.
    SourceURL: liveStream(url, onAir, 800 + index),
  })),
});

const STARTS =
  '00:00 02:00 04:00 06:00 07:30 09:00 10:30 12:00 13:00 14:00 15:30 17:00 18:30 20:00 21:00 22:00 23:00'.split(' ');

/** A channel's TV programmes on a date (YYYY-MM-DD): always the same ones, starting with a different one each day. */
export function playbillOf(channelID: number, date: string): TvTurn[] {
  const [, , ...programmes] = CHANNELS[channelID - 1] ?? [];
  if (!programmes.length) return [];
  const channelDay = Number(date.replaceAll('-', '')) * 100 + channelID;
  const first = random(channelDay).int(0, programmes.length - 1);
  return STARTS.map((start, index) => ({
    ID: channelDay * 100 + index,
    Name: programmes[(first + index) % programmes.length] ?? '',
    Time: `${start}:00`,
  }));
}
