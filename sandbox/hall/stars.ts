import type { StarInfo, StarRecord } from '#/net/contract/hall';
import { faceOf } from '../account/people';
import { random } from '../random';
import { PROGRAMMES } from './programmes';

const MEN = [
  '周一帆 Evan Chow',
  '陸子昂 Leon Lu',
  '郭朗 Long Kwok',
  '高以樂 Eli Ko',
  '葉清和 Owen Yip',
  '顧千帆 Felix Koo',
  '唐景行 Ken Tong',
];
const WOMEN = [
  '林曉彤 Hilary Lam',
  '何詠詩 Cynthia Ho',
  '秦嵐雨 Lan Qin',
  '溫碧君 Becky Wan',
  '宋軼晴 Sunny Sung',
  '江若琳 Rina Kong',
  '夏知秋 Autumn Ha',
  '白映雪 Yuki Pak',
];
const BANDS = ['末班車 Last Train', '三點半 Half Past Three'];

/** The zodiac sign of each month's first 18 days, in which the stars are born. */
const SIGNS = '摩羯 水瓶 雙魚 白羊 金牛 雙子 巨蟹 獅子 處女 天秤 天蠍 射手'.split(' ');

function person(url: string, ID: number, isMan: boolean): StarInfo {
  const { int, pick } = random(ID);
  const face = faceOf(ID, isMan ? 1 : 2);
  const month = int(1, 12);
  return {
    portrait: [`${url}/pictures/portrait/${face}.webp`],
    bg_img: [`${url}/pictures/star/${face}.webp`],
    wb_link: `https://microblog.example/u/${ID}`,
    Born: `${int(1986, 2002)}年${month}月${int(1, 18)}日`,
    constellation: `${SIGNS[month - 1]}座`,
    Height: `${isMan ? int(174, 187) : int(160, 173)} cm`,
    Weight: `${isMan ? int(64, 78) : int(47, 56)} kg`,
    language: pick(['粵語、國語', '粵語、國語、英語', '國語、英語、日語']),
    guan_ji: pick(['廣東中山', '福建泉州', '浙江寧波', '台灣台南']),
    memberOfFamily: pick(['父母、姊姊', '父母、弟弟和一隻貓', '母親、外婆']),
    education: pick(['演藝學院戲劇系', '電影學院表演系', '大學中文系']),
    wonAwards: `憑《${pick(PROGRAMMES.slice(0, 11)).name}》獲海港影視節${pick(['最佳新演員', '最受歡迎演員'])}`,
    food: pick(['雲吞麵', '菠蘿油', '麻辣火鍋', '媽媽煲的湯']),
    film: `《${pick(PROGRAMMES.slice(0, 6)).name}》`,
    song: pick(['《渡口》', '《凌晨四點的海》', '《慢慢走》']),
    artist: pick(['末班車', '三點半']),
    volunteer: pick(['自己執導一部電影', '開一間小小的麵包店', '駕帆船環遊世界']),
  };
}

function band(url: string, ID: number): StarInfo {
  const picture = [`${url}/pictures/subject/stage-${ID}.webp`];
  return { portrait: picture, bg_img: picture, language: '粵語、國語', wonAwards: '海港音樂節年度組合' };
}

export function createStars(url: string) {
  const category = (ID: number, Name: string, names: string[], infoOf: (ID: number) => StarInfo) => ({
    ID,
    Name,
    Stars: names.map((fullName, index): StarRecord => {
      const [chinese = '', ...english] = fullName.split(' ');
      const starID = ID * 100 + index;
      return { ID: starID, Name: chinese, EnName: english.join(' '), Info: JSON.stringify(infoOf(starID)) };
    }),
  });
  return [
    category(1, '男藝人', MEN, (ID) => person(url, ID, true)),
    category(2, '女藝人', WOMEN, (ID) => person(url, ID, false)),
    category(3, '組合', BANDS, (ID) => band(url, ID)),
  ];
}
