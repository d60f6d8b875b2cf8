import type { NetworkDiskFile } from '#/net/contract/cloud';
import type { Subject } from '../pictures/subject';

// How a file is encrypted, by `EncodeType`.
export const PLAIN = 0;
export const PRIVATE = 1;
export const SHARED = 2;

export interface Entry {
  /** The parent folder's name; `ROOT` for none. */
  parent: string;
  name: string;
  type: NetworkDiskFile['FileType'];
  encodeType?: number;
  /** The path of a file in `sandbox/public`. */
  file?: string;
  /** The subject of a sample photo or video; one of those in `TAKES`. */
  shows?: Subject;
  text?: string;
  pdfText?: string;
}

const ROOT = '';
const TRAVEL = '旅行照片';
const WORK = '工作文件';
const FAMILY = '家裡';

const folder = (name: string): Entry => ({ parent: ROOT, name, type: 'folder' });
const text = (parent: string, name: string, ...lines: string[]): Entry => ({
  parent,
  name,
  type: 'file',
  text: lines.join('\n'),
});
const photo = (parent: string, name: string, shows: Subject): Entry => ({ parent, name, type: 'image', shows });
const video = (parent: string, name: string, shows: Subject): Entry => ({ parent, name, type: 'video', shows });

/** The sample login's cloud drive, newest first. IDs follow the order, so add new files at the end. */
export const DRIVE: Entry[] = [
  folder(TRAVEL),
  folder(WORK),
  video(ROOT, '離島日出.mp4', 'beach'),
  text(ROOT, '使用說明.txt', '把檔案拖進雲盤，換一部手機也能打開。'),
  { parent: TRAVEL, name: '盲盒.png', type: 'image', encodeType: SHARED, file: 'cdn/kestro-logo/box.png' },
  { parent: WORK, name: '租約.pdf', type: 'file', encodeType: PRIVATE, pdfText: 'Tenancy agreement 2026' },
  text(
    WORK,
    '開支.csv',
    '\uFEFF日期,項目,金額',
    '2026-12-01,渡輪月票,320',
    '2026-12-03,相機皮套,158',
    '2026-12-09,大東山來回車費,46.4',
    '2026-12-18,沖印照片六十張,210',
  ),
  folder(FAMILY),
  photo(TRAVEL, '大東山 清晨六點.jpg', 'peaks'),
  photo(TRAVEL, '山谷鐵橋 等了兩班車.jpg', 'train'),
  photo(TRAVEL, '塔門 第一次露營.jpg', 'camp'),
  photo(TRAVEL, '鯉魚門燈塔.jpg', 'lighthouse'),
  photo(TRAVEL, '城門水塘 落葉.jpg', 'forest'),
  text(
    TRAVEL,
    '台東四天行程.txt',
    '第一天　下午到，放下行李去海濱公園看日落',
    '第二天　租單車騎池上，午餐吃便當',
    '第三天　搭慢車沿海岸往北，多良站停一小時',
    '第四天　市場買釋迦，傍晚回香港',
  ),
  text(
    WORK,
    '一月拍攝清單.txt',
    '□ 渡輪頭班船（五點四十分集合）',
    '□ 上環老街三間老店，先致電陳伯',
    '□ 維港夜景，帶腳架和備用電池',
  ),
  {
    parent: WORK,
    name: '攝影報價單.pdf',
    type: 'file',
    encodeType: PRIVATE,
    pdfText: 'Quotation: half-day shoot, HK$ 2,800',
  },
  photo(FAMILY, '冬至的飯桌.jpg', 'eggs'),
  photo(FAMILY, '橘子又佔了我的椅子.jpg', 'cat'),
  photo(FAMILY, '陪爸爸飲早茶.jpg', 'tea'),
  text(
    FAMILY,
    '媽媽的蘿蔔糕.txt',
    '白蘿蔔兩斤半刨絲，粘米粉八兩，臘腸兩條，蝦米一小把。',
    '蘿蔔絲先炒軟，連汁拌粉，要趁熱。',
    '大火蒸一小時。媽媽說筷子插進去不黏就好，別一直開蓋。',
  ),
  { parent: ROOT, name: '自己哼的調子.m4a', type: 'audio', file: 'media/melody.m4a' },
  text(ROOT, '行李清單.txt', '充電器、轉換插頭、雨傘、暈船藥、一本讀不完的書'),
];
