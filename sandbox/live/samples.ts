import { faceOf, type User } from '../account/people';
import type { PaintName, Thing } from '../pictures/product';
import type { Subject } from '../pictures/subject';

/** The status numbers of a live. `ready` is a live without a planned time whose broadcast has not started. */
export const STATUS = { notice: 0, ready: 1, living: 2, ended: 3, replay: 4, resting: 5 };

const { notice, living, replay, resting } = STATUS;

/** The categories of entertaining lives by ID, each with its name and the product shown in its icon. */
export const CATEGORIES: Record<number, [name: string, icon: `${Thing}-${PaintName}`]> = {
  1: ['生活', 'cushion-yellow'],
  2: ['音樂', 'headphones-blue'],
  3: ['美食', 'pot-red'],
  4: ['戶外', 'backpack-green'],
  5: ['科技', 'phone-grey'],
};

export const SHOP_TAGS: typeof CATEGORIES = {
  11: ['家居', 'lamp-red'],
  12: ['數碼', 'camera-blue'],
  13: ['服飾', 'shirt-green'],
  14: ['美妝', 'lipstick-pink'],
};

/** The theme of the sample live that ends soon after a viewer enters. */
export const CLOSING_THEME = '最後一首歌，唱完就下播';

export const FIRST_LIVE = 3001;

/**
 * The sample lives. `anchor` is the index of a sample user. `thing` stands on the table, and lives with a category of
 * `SHOP_TAGS` sell it. `onScreen` is shown behind the anchor, by default the thing itself.
 */
export const LIVES: [
  theme: string,
  status: number,
  anchor: number,
  category: number,
  onScreen: Subject | undefined,
  thing: Thing,
][] = [
  ['家居好物專場，今晚全場免運', living, 12, 11, undefined, 'lamp'],
  ['三隻貓的下午茶時間', living, 10, 1, 'cat', 'teapot'],
  ['新品開箱：即影即有相機', notice, 20, 12, undefined, 'camera'],
  ['跑鞋怎麼選？一次講清楚', replay, 9, 13, undefined, 'sneaker'],
  ['離島黃昏散步', replay, 7, 1, 'beach', 'cap'],
  ['睡前陪你讀十頁書', notice, 19, 1, 'books', 'lamp'],
  ['陽台換盆，休息一下再回來', resting, 16, 1, 'plant', 'plant'],
  ['曉彤的週末漫遊', notice, 0, 1, 'street', 'camera'],
  ['曉彤的旅行背囊清單', notice, 0, 13, undefined, 'backpack'],
  ['曉彤的咖啡角落', replay, 0, 11, undefined, 'mug'],
  ['和曉彤夜遊維港', replay, 0, 4, 'harbour', 'camera'],
  [CLOSING_THEME, living, 5, 2, 'stage', 'speaker'],
  ['降噪耳機橫評，邊聽邊買', living, 6, 12, undefined, 'headphones'],
  ['換季保濕，一支就夠', living, 22, 14, undefined, 'bottle'],
  ['手拉坯茶壺 限量三十把', living, 11, 11, undefined, 'teapot'],
  ['龜背竹連盆送到家', living, 16, 11, undefined, 'plant'],
  ['通勤腕錶怎樣配', living, 21, 13, undefined, 'watch'],
  ['阿梅教你煲老火湯', living, 2, 3, 'fishSoup', 'pot'],
  ['深夜一碗車仔麵', living, 14, 3, 'noodles', 'pot'],
  ['麥理浩徑第二段，邊行邊講', living, 3, 4, 'peaks', 'backpack'],
  ['新手機值不值得換？', living, 1, 5, 'tech', 'phone'],
  ['凌晨四點的新聞編輯室', living, 13, 1, 'harbour', 'mug'],
  ['租約裡的五個陷阱', living, 8, 1, 'books', 'keyboard'],
  ['家庭醫生答你問', living, 15, 1, 'health', 'bottle'],
  ['四十二個國家的明信片', living, 18, 1, 'train', 'suitcase'],
  ['本週值得進場的三部電影', living, 4, 1, 'cinema', 'snack'],
  ['一起來破案：密室之夜', living, 23, 1, 'camp', 'lamp'],
  ['賽後十分鐘，聊聊主隊', living, 17, 1, 'sport', 'cap'],
  ['《潮汐》不插電小型演唱會', replay, 5, 2, 'stage', 'headphones'],
];

/** The content of a sample live's picture. */
export function showOf(id: number, users: User[]) {
  const live = LIVES[id - FIRST_LIVE];
  if (!live) return undefined;
  const [, , anchor, , onScreen, thing] = live;
  const { ID, Sex } = users[anchor]!.info;
  return { face: faceOf(ID, Sex), onScreen, thing };
}

/** The gifts, with prices in hundredths of a gold coin. */
export const GIFTS: [name: string, price: number][] = [
  ['玫瑰', 100],
  ['棒棒糖', 200],
  ['小熊', 500],
  ['香檳', 1000],
  ['煙花', 3000],
  ['跑車', 9900],
  ['遊艇', 52000],
  ['火箭', 88800],
];

/** Chat messages that contain one of these words are refused. */
export const BANNED_WORDS = ['加微信', 'spam'];
