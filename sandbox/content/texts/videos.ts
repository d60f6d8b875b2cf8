import type { Subject } from '../../pictures/subject';

/** The sample news videos. IDs follow the order, so add new ones at the end. */
export const NEWS_VIDEOS: [shows: Subject, title: string, channel: number][] = [
  ['harbour', '航拍維港清晨：城市醒來的一分鐘', 11],
  ['ferry', '直擊渡輪駕駛艙：老船長深夜的最後一班船', 11],
  ['phone', '新一代摺疊手機拆解', 14],
  ['sport', '決賽前夜：最後一課操練', 16],
  ['health', '跟著醫生做：茶水間一分鐘伸展', 17],
  ['train', '慢車旅行：一條海岸線，二十三個小站', 19],
  ['wontons', '一碗雲吞麵的誕生', 20],
  ['stage', '音樂劇《渡口》排練花絮', 15],
  ['ice', '破冰船上的九十一天', 12],
  ['market', '一分鐘看懂本週股市', 13],
  ['books', '梁伯的舊書攤，和看店的貓', 18],
  ['road', '五款電動車山路實測', 21],
  ['beach', '海邊學校的無桌日', 23],
  ['climbing', '六秒零三是怎樣煉成的', 16],
  ['cinema', '電影《深海來信》幕後：燈塔是怎樣亮起來的', 15],
  ['camp', '行山第一夜：一個人的山頂營地', 19],
];

// `number` selects the drawing's variant, `author` is the index of a sample user, `plays` counts in thousands.
// A new row moves the takes and IDs of all `SPOTS`, so `tools/media.mjs takes` has to run again.
const STORIES: [shows: Subject, number: number, author: number, plays: number, title: string, description: string][] = [
  ['beach', 6, 7, 412, '今天的海是藍莓味的', '六點的沙灘只有我和一隻狗。#日出 #離島'],
  ['harbour', 12, 0, 1840, '今晚的煙花，全城抬頭看了八分鐘', '手機直出，沒有調色。站在西環碼頭拍的。#攝影 #香港'],
  ['eggs', 3, 2, 538, '三十秒學會溏心蛋', '水滾、六分半、冰水，完。#廚房小技巧'],
  ['craft', 3, 12, 174, '把舊牛仔褲改成背囊', '材料零成本，剪刀要快。#手作'],
  ['running', 3, 9, 893, '夜跑的人都在聽什麼', '街頭問了十個人，第七個答案笑死我。#夜跑'],
  ['road', 8, 21, 96, '這個轉角值得停車', '山頂道第三個彎，日落前十五分鐘。#城市角落'],
  ['plant', 9, 16, 143, '陽台龜背竹第四十八日', '新葉終於開孔了，一共三片。#種植日記'],
  ['stage', 1, 5, 755, '散場前，她又唱了一首', '她說這首歌寫給末班車。#現場音樂'],
  ['tea', 9, 14, 118, '挑戰一口氣介紹十種茶', '第九種開始打嗝。#茶'],
  ['cat', 7, 10, 686, '貓咪郵局開始營業', '今日派件員：橘子。派件態度：敷衍。#貓'],
  ['street', 2, 7, 467, '陪爺爺走一次他的老街', '走了五十步，停下來打了六次招呼。老電影常在這裡取景。#家人 #老香港'],
  ['ferry', 4, 12, 1260, '下班不坐地鐵，坐一程渡輪', '三塊錢，八分鐘，一整個海港。#渡輪'],
  ['health', 2, 22, 205, '睡前跟我做三次深呼吸', '醫生教的：手舉高，肩放鬆。晚安。#瑜伽'],
  ['congee', 5, 14, 231, '一條街的早餐怎麼選', '左邊粥，右邊包，中間是我。#早餐'],
  ['climbing', 2, 3, 352, '攀岩新手的第一天', '手很痛，心很爽。#攀岩'],
  ['camp', 3, 3, 1075, '星空下煮一鍋麵', '營地海拔九百米，麵是即食的，星星不是。#露營'],
];

/** Places that are filmed once, and shown in videos of several authors. */
const SPOTS: [shows: Subject, number: number, author: number, name: string, tip: string][] = [
  ['peaks', 4, 3, '大東山', '由伯公坳上，慢行兩小時。#行山'],
  ['harbour', 4, 0, '西環碼頭', '帶長鏡，等船經過才按快門。#攝影'],
  ['forest', 11, 16, '大埔滘', '走慢一點，鳥比人多。#森林'],
  ['train', 7, 18, '山谷鐵橋', '一天只有四班車經過。#鐵道'],
  ['lighthouse', 4, 20, '鯉魚門', '燈塔旁邊是最好的位置。#攝影'],
  ['beach', 11, 22, '長沙泳灘', '退潮時可以走得很遠。#海'],
  ['ferry', 6, 11, '尖沙咀碼頭', '坐下層，風大一點，海近一點。#渡輪'],
  ['ice', 4, 18, '冰河灣', '零下十八度，手機比我先投降。#旅行'],
];

const TITLES = [
  (spot: string) => `${spot}，我私藏了三年的角度`,
  (spot: string) => `第一次來${spot}，比照片還好看`,
  (spot: string) => `在${spot}發呆的半分鐘`,
  (spot: string) => `等了兩個小時，${spot}沒有讓我失望`,
  (spot: string) => `心情不好就去${spot}`,
  (spot: string) => `帶爸媽去${spot}，他們說下週還要來`,
];

/** The takes in landscape format. */
const WIDE = ['road 8', 'harbour 4', 'beach 11', 'ice 4'];

/** The filmed scenes of the short videos. */
export const TAKES = [...STORIES, ...SPOTS].map(([shows, number]) => ({
  shows,
  number,
  isWide: WIDE.includes(`${shows} ${number}`),
}));

type MicroVideo = [take: number, author: number, plays: number, title: string, description: string];

export const MICRO_VIDEOS: MicroVideo[] = [
  ...STORIES.map(([, , ...story], index): MicroVideo => [index, ...story]),
  ...[0, 1, 2].flatMap((round) =>
    SPOTS.map(([, , , name, tip], index): MicroVideo => {
      // In each round, a place has another author and title, so that nobody's page repeats itself.
      const [, , author] = SPOTS[(index + round * 5) % SPOTS.length]!;
      const title = TITLES[(round * 2 + index) % TITLES.length]!(name);
      const plays = 88 - round * 24 - index * 2;
      return [STORIES.length + index, author, plays, title, tip];
    }),
  ),
];
