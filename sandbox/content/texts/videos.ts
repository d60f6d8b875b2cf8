import type { Subject } from '../../pictures/subject';

// The sample news videos. IDs follow the order, so add new ones at the end.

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

type Story = [shows: Subject, author: number, title: string, description: string];

const STORIES: Story[] = [
  ['beach', 7, '今天的海是藍莓味的', '六點的沙灘只有我和一隻狗。#日出 #離島'],
  ['cat', 10, '貓咪郵局開始營業', '今日派件員：橘子。派件態度：敷衍。#貓'],
  ['eggs', 2, '三十秒學會溏心蛋', '水滾、六分半、冰水，完。#廚房小技巧'],
  ['craft', 12, '把舊牛仔褲改成背囊', '材料零成本，剪刀要快。#手作'],
  ['running', 9, '夜跑的人都在聽什麼', '街頭問了十個人，第七個答案笑死我。#夜跑'],
  ['road', 21, '這個轉角值得停車', '山頂道第三個彎，日落前十五分鐘。#城市角落'],
  ['plant', 16, '陽台龜背竹第四十八日', '新葉終於開孔了，一共三片。#種植日記'],
  ['stage', 5, '散場前，她又唱了一首', '她說這首歌寫給末班車。#現場音樂'],
  ['tea', 14, '挑戰一口氣介紹十種茶', '第九種開始打嗝。#茶'],
  ['harbour', 0, '海港的天色一天換三次', '手機直出，沒有調色。#攝影'],
  ['street', 7, '陪爺爺走一次他的老街', '走了五十步，停下來打了六次招呼。#家人'],
  ['ferry', 12, '下班不坐地鐵，坐一程渡輪', '三塊錢，八分鐘，一整個海港。#渡輪'],
  ['health', 22, '睡前跟我做三次深呼吸', '醫生教的：手舉高，肩放鬆。晚安。#瑜伽'],
  ['congee', 14, '一條街的早餐怎麼選', '左邊粥，右邊包，中間是我。#早餐'],
  ['climbing', 3, '攀岩新手的第一天', '手很痛，心很爽。#攀岩'],
  ['camp', 3, '星空下煮一鍋麵', '營地海拔九百米，麵是即食的，星星不是。#露營'],
];

const SPOTS: [shows: Subject, author: number, name: string, tip: string][] = [
  ['peaks', 3, '大東山', '由伯公坳上，慢行兩小時。#行山'],
  ['harbour', 0, '西環碼頭', '帶長鏡，等船經過才按快門。#攝影'],
  ['beach', 22, '大浪西灣', '街渡尾班五點半，別錯過。#海'],
  ['forest', 16, '大埔滘', '走慢一點，鳥比人多。#森林'],
  ['ferry', 11, '尖沙咀碼頭', '坐下層，風大一點，海近一點。#渡輪'],
  ['train', 18, '山谷鐵橋', '一天只有四班車經過。#鐵道'],
  ['camp', 3, '塔門營地', '牛會來看你紮營，別餵牠。#露營'],
  ['beach', 7, '南丫島', '下船右轉，跟著貓走。#離島'],
  ['running', 9, '海濱跑道', '來回剛好十公里。#跑步'],
  ['peaks', 18, '鳳凰山', '石級很多，風景更多。#行山'],
  ['harbour', 13, '太平山頂', '盧吉道走十五分鐘，不用買票。#城市角落'],
  ['street', 11, '上環老街', '老電影常在這裡取景。#老香港'],
  ['forest', 19, '城門水塘', '白千層大道最適合散步。#郊遊'],
  ['road', 21, '新娘潭路', '彎多，慢駛，開窗。#自駕'],
  ['ice', 18, '冰河灣', '零下十八度，手機比我先投降。#旅行'],
  ['beach', 22, '長沙泳灘', '退潮時可以走得很遠。#海'],
  ['lighthouse', 20, '鯉魚門', '燈塔旁邊是最好的位置。#攝影'],
  ['peaks', 9, '獅子山', '上到頂，整個九龍都在腳下。#行山'],
];

const TITLES = [
  (spot: string) => `${spot}，我私藏了三年的角度`,
  (spot: string) => `第一次來${spot}，比照片還好看`,
  (spot: string) => `在${spot}發呆的半分鐘`,
  (spot: string) => `等了兩個小時，${spot}沒有讓我失望`,
  (spot: string) => `心情不好就去${spot}`,
  (spot: string) => `帶爸媽去${spot}，他們說下週還要來`,
];

/** The indexes of the videos in landscape format. */
const WIDE = [5, 17, 23, 29];

/** The filmed scenes of the short videos. */
export const TAKES = [...STORIES, ...SPOTS].map(([shows], at) => ({ shows, isWide: WIDE.includes(at) }));

type MicroVideo = [take: number, author: number, title: string, description: string];

/** The author of a further video of the same place; a different one each time, so that nobody's page repeats itself. */
const visitorOf = (spot: number, round: number) => SPOTS[(spot + round * 5) % SPOTS.length]![1];

export const MICRO_VIDEOS: MicroVideo[] = [
  ...STORIES.map(([, ...story], at): MicroVideo => [at, ...story]),
  ...[0, 1, 2].flatMap((round) =>
    SPOTS.map(([, , name, tip], at): MicroVideo => [
      STORIES.length + at,
      visitorOf(at, round),
      TITLES[(round * 2 + at) % TITLES.length]!(name),
      tip,
    ]),
  ),
];
