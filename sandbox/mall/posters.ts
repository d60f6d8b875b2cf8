import type { Poster } from '../pictures/activity';

const PEACH: Poster['colors'] = ['#fff1e2', '#ffd3b0', '#9a4612'];
const SKY: Poster['colors'] = ['#e8f3ff', '#c2dcff', '#1d4b8f'];
const ROSE: Poster['colors'] = ['#ffeef2', '#ffcbd8', '#a8234b'];
const MINT: Poster['colors'] = ['#e9f9ef', '#c1ebd2', '#1d6b4a'];
const LILAC: Poster['colors'] = ['#f2eeff', '#d7ccfb', '#4b3596'];

interface LinkedPoster extends Poster {
  /** The path of a page on the shop's website. */
  path: string;
}

const poster = (
  title: string,
  note: string,
  path: string,
  colors: Poster['colors'],
  ...things: Poster['things']
): LinkedPoster => ({ title, note, path, colors, things });

const gather = (id: number) => `/productlist?id=${id}`;

/** The menu entries and promotions of the mall's home screen, by picture name. */
export const posters = {
  home: poster('家居生活', '', gather(4), PEACH, ['lamp', 'red']),
  digital: poster('數碼潮品', '', gather(5), SKY, ['headphones', 'blue']),
  wear: poster('服飾箱包', '', gather(6), MINT, ['shirt', 'green']),
  beauty: poster('美妝個護', '', gather(7), ROSE, ['lipstick', 'grey']),
  food: poster('食品茶飲', '', gather(8), PEACH, ['snack', 'yellow']),
  kitchen: poster('廚房餐具', '', gather(9), ROSE, ['pot', 'red']),
  picks: poster('甄選好物', '', gather(2), LILAC, ['watch', 'grey']),
  market: poster('生活超市', '', '/livegather', PEACH, ['plant', 'red']),
  compare: poster('全網比價', '', '/bijiasearch', SKY, ['phone', 'blue']),
  all: poster('全部商品', '', gather(1), MINT, ['backpack', 'yellow']),

  welcome: poster(
    '新人見面禮',
    '註冊即領 HK$88 紅包',
    gather(1),
    ['#ff5a4d', '#ff9a3d', '#fff'],
    ['jar', 'pink'],
    ['speaker', 'white'],
    ['tea', 'green'],
  ),
  travel: poster(
    '輕裝出遊季',
    '全場滿 HK$300 減 50',
    gather(6),
    ['#2563c9', '#45b1e8', '#fff'],
    ['camera', 'white'],
    ['suitcase', 'yellow'],
    ['cap', 'red'],
  ),
  cafe: poster('把家變成咖啡館', '杯具與茶具 低至六折', gather(9), PEACH, ['mug', 'green']),
  sound: poster('好聲音專場', '耳機喇叭直降', gather(5), SKY, ['headphones', 'grey']),
  skin: poster('換季護膚', '第二件半價', gather(7), ROSE, ['bottle', 'pink']),
};

export type PosterName = keyof typeof posters;
