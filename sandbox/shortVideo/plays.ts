import type { Subject } from '../pictures/subject';

/** The section of films and TV that contains the short dramas. */
export const SHORT_PLAYS = 27;

/** A short drama. Of its episodes, the first are free, the next for VIPs, and the last are paid for with gold coins. */
/** The drawn settings follow each other from episode to episode. */
type Play = [string, string[], string, number, string, [free: number, vip: number, coins: number], settings: Subject[]];

/** The ID of the first short drama; the others follow in order. */
export const FIRST_PLAY = 501;

export const PLAYS: Play[] = [
  [
    '總裁的外賣員',
    ['都市', '逆襲'],
    '內地',
    2026,
    '她送了三年外賣，直到那天訂單備註寫著她的本名。',
    [5, 5, 10],
    ['harbour', 'street', 'tech'],
  ],
  [
    '重回十八歲的夏天',
    ['青春', '穿越'],
    '香港',
    2026,
    '三十歲生日當晚，她在舊校服口袋裡找到一張沒有寄出的紙條。',
    [4, 0, 8],
    ['beach', 'books', 'lighthouse'],
  ],
  [
    '隱世神醫在街市',
    ['都市', '醫術'],
    '內地',
    2025,
    '賣魚的大叔一眼看出富豪的病，條件是每天幫襯一條魚。',
    [6, 24, 0],
    ['street', 'ferry', 'food'],
  ],
  [
    '消失的新娘',
    ['懸疑', '愛情'],
    '香港',
    2026,
    '婚禮前一小時，新娘不見了，賓客名單上多了一個名字。',
    [3, 4, 9],
    ['ferry', 'cinema', 'beach'],
  ],
  [
    '將軍別追了',
    ['古裝', '甜寵'],
    '內地',
    2025,
    '她只想開一家包子鋪，偏偏全城的將軍都愛吃包子。',
    [8, 10, 6],
    ['peaks', 'forest', 'camp'],
  ],
  [
    '婆婆是我的下屬',
    ['家庭', '喜劇'],
    '台灣',
    2026,
    '新官上任第一天，她發現人事檔案裡有個熟悉的名字。',
    [10, 0, 0],
    ['tech', 'harbour', 'plant'],
  ],
  [
    '凌晨三點的便利店',
    ['都市', '懸疑'],
    '香港',
    2026,
    '每晚同一時間，同一位客人買走明天的報紙。',
    [3, 0, 0],
    ['street', 'running', 'harbour'],
  ],
  [
    '我的室友是房東',
    ['都市', '喜劇'],
    '台灣',
    2025,
    '他抱怨了房東整整一年，聽的人每次都點頭。',
    [5, 7, 0],
    ['books', 'plant', 'cinema'],
  ],
];

export const EPISODE_NAMES = [
  ...[
    '初次見面',
    '一場誤會',
    '不速之客',
    '雨夜來電',
    '將錯就錯',
    '舊照片',
    '身份成疑',
    '意外的盟友',
    '步步進逼',
    '各懷心事',
  ],
  ...['真假難辨', '不辭而別', '絕地反擊', '遲來的道歉', '風雨欲來'],
];
