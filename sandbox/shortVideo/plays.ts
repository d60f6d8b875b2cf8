import type { Subject } from '../pictures/subject';

/** The section of films and TV that contains the short plays. */
export const SHORT_PLAY_SECTION = 27;

interface Play {
  name: string;
  categories: string[];
  area: string;
  year: number;
  abstract: string;
  /** The first episodes are free, the next for VIPs, and the last are paid for with gold coins. */
  episodes: [free: number, vip: number, coins: number];
  /** What is drawn behind the actors, in turn from episode to episode. */
  settings: Subject[];
}

/** The ID of the first short play; the others follow in order. */
export const FIRST_PLAY_ID = 501;

export const PLAYS: Play[] = [
  {
    name: '總裁的外賣員',
    categories: ['都市', '逆襲'],
    area: '內地',
    year: 2026,
    abstract: '她送了三年外賣，直到那天訂單備註寫著她的本名。',
    episodes: [5, 5, 10],
    settings: ['harbour', 'street', 'tech'],
  },
  {
    name: '重回十八歲的夏天',
    categories: ['青春', '穿越'],
    area: '香港',
    year: 2026,
    abstract: '三十歲生日當晚，她在舊校服口袋裡找到一張沒有寄出的紙條。',
    episodes: [4, 0, 8],
    settings: ['beach', 'books', 'lighthouse'],
  },
  {
    name: '隱世神醫在街市',
    categories: ['都市', '醫術'],
    area: '內地',
    year: 2025,
    abstract: '賣魚的大叔一眼看出富豪的病，條件是每天幫襯一條魚。',
    episodes: [6, 24, 0],
    settings: ['street', 'ferry', 'food'],
  },
  {
    name: '消失的新娘',
    categories: ['懸疑', '愛情'],
    area: '香港',
    year: 2026,
    abstract: '婚禮前一小時，新娘不見了，賓客名單上多了一個名字。',
    episodes: [3, 4, 9],
    settings: ['ferry', 'cinema', 'beach'],
  },
  {
    name: '將軍別追了',
    categories: ['古裝', '甜寵'],
    area: '內地',
    year: 2025,
    abstract: '她只想開一家包子鋪，偏偏全城的將軍都愛吃包子。',
    episodes: [8, 10, 6],
    settings: ['peaks', 'forest', 'camp'],
  },
  {
    name: '婆婆是我的下屬',
    categories: ['家庭', '喜劇'],
    area: '台灣',
    year: 2026,
    abstract: '新官上任第一天，她發現人事檔案裡有個熟悉的名字。',
    episodes: [10, 0, 0],
    settings: ['tech', 'harbour', 'plant'],
  },
  {
    name: '凌晨三點的便利店',
    categories: ['都市', '懸疑'],
    area: '香港',
    year: 2026,
    abstract: '每晚同一時間，同一位客人買走明天的報紙。',
    episodes: [3, 0, 0],
    settings: ['street', 'running', 'harbour'],
  },
  {
    name: '我的室友是房東',
    categories: ['都市', '喜劇'],
    area: '台灣',
    year: 2025,
    abstract: '他抱怨了房東整整一年，聽的人每次都點頭。',
    episodes: [5, 7, 0],
    settings: ['books', 'plant', 'cinema'],
  },
];

export const EPISODE_NAMES = `初次見面 一場誤會 不速之客 雨夜來電 將錯就錯 舊照片 身份成疑 意外的盟友 步步進逼 各懷心事
  真假難辨 不辭而別 絕地反擊 遲來的道歉 風雨欲來`.split(/\s+/);
