/** A live that was created to start at once is `ready` until its anchor starts it. */
export const STATUS = { notice: 0, ready: 1, living: 2, ended: 3, replay: 4, resting: 5 };

const { notice, living, replay, resting } = STATUS;

/** By id: the name, and the gift whose picture is the icon. */
export const CATEGORIES: Record<number, [name: string, icon: number]> = {
  1: ['生活', 3],
  2: ['音樂', 5],
  3: ['美食', 2],
  4: ['戶外', 7],
  5: ['科技', 8],
};

export const SHOP_TAGS: typeof CATEGORIES = { 11: ['家居', 3], 12: ['數碼', 8], 13: ['服飾', 6], 14: ['美妝', 1] };

/** The live whose anchor says goodbye soon after a viewer has come. */
export const CLOSING_THEME = '最後一首歌，唱完就下播';

/** `anchor` is a place in the list of people; 0 is the sample login. */
export const LIVES: [theme: string, status: number, anchor: number, category: number, picture: string][] = [
  ['家居好物專場，今晚全場免運', living, 12, 11, 'product/lamp'],
  ['三隻貓的下午茶時間', living, 10, 1, 'live/10'],
  ['週五開箱：即影即有相機', notice, 20, 12, 'product/camera'],
  ['跑鞋怎麼選？一次講清楚', replay, 9, 13, 'product/sneaker'],
  ['離島黃昏散步', replay, 7, 1, 'live/7'],
  ['今晚十點，陪你讀十頁書', notice, 19, 1, 'live/19'],
  ['陽台換盆，休息一下再回來', resting, 16, 1, 'live/16'],
  ['曉彤的週末漫遊', notice, 0, 1, 'live/0'],
  ['曉彤的旅行背囊清單', notice, 0, 13, 'product/backpack'],
  ['曉彤的咖啡角落', replay, 0, 11, 'product/mug'],
  ['和曉彤夜遊維港', replay, 0, 4, 'live/0'],
  [CLOSING_THEME, living, 5, 2, 'live/5'],
  ['降噪耳機橫評，邊聽邊買', living, 6, 12, 'product/headphones'],
  ['換季保濕，一支就夠', living, 22, 14, 'product/bottle'],
  ['手拉坯茶壺 限量三十把', living, 11, 11, 'product/teapot'],
  ['龜背竹連盆送到家', living, 16, 11, 'product/plant'],
  ['通勤腕錶怎樣配', living, 21, 13, 'product/watch'],
  ['阿梅教你煲老火湯', living, 2, 3, 'live/2'],
  ['深夜一碗車仔麵', living, 14, 3, 'live/14'],
  ['麥理浩徑第二段，邊行邊講', living, 3, 4, 'live/3'],
  ['新手機值不值得換？', living, 1, 5, 'live/1'],
  ['凌晨四點的新聞編輯室', living, 13, 1, 'live/13'],
  ['租約裡的五個陷阱', living, 8, 1, 'live/8'],
  ['家庭醫生答你問', living, 15, 1, 'live/15'],
  ['四十二個國家的明信片', living, 18, 1, 'live/18'],
  ['本週值得進場的三部電影', living, 4, 1, 'live/4'],
  ['一起來破案：密室之夜', living, 23, 1, 'live/23'],
  ['賽後十分鐘，聊聊主隊', living, 17, 1, 'live/17'],
  ['《潮汐》不插電小型演唱會', replay, 5, 2, 'live/5'],
];

/** Prices in hundredths of a gold coin. */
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

/** What viewers say, by the kind of live. */
export const CHATTER = {
  1: [
    '這款還有其他顏色嗎？',
    '已下單，坐等收貨',
    '可以拿近一點看看嗎',
    '寄到離島要幾天？',
    '上次買的很好用',
    '價錢真不錯',
    '送禮合適嗎？',
    '下一件是甚麼？',
    '有沒有保養？',
    '幫媽媽也買了一件',
  ],
  2: [
    '晚上好！',
    '終於趕上直播了',
    '哈哈哈哈哈',
    '聲音很清楚',
    '從台北來報到',
    '今天播到幾點？',
    '已分享給朋友',
    '好治癒啊',
    '一邊吃飯一邊看',
    '主播加油！',
  ],
};

/** The word filter refuses lines that hold one of these. */
export const BANNED_WORDS = ['加微信', 'spam'];
