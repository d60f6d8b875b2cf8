import type { Poster } from '../pictures/activity';
import { ALL_PRODUCTS } from './gathers';

const PEACH: Poster['colors'] = ['#fff1e2', '#ffd3b0', '#9a4612'];
const SKY: Poster['colors'] = ['#e8f3ff', '#c2dcff', '#1d4b8f'];
const ROSE: Poster['colors'] = ['#ffeef2', '#ffcbd8', '#a8234b'];
const MINT: Poster['colors'] = ['#e9f9ef', '#c1ebd2', '#1d6b4a'];
const LILAC: Poster['colors'] = ['#f2eeff', '#d7ccfb', '#4b3596'];

/** A poster with the path of a page on the shop's website. */
type LinkedPoster = Poster & { path: string };

const listOf = (gatherId: number) => `/productlist?id=${gatherId}`;

/** The menu entries of the mall's home screen, by picture name. */
const menu = {
  home: { title: '家居生活', note: '', path: listOf(4), colors: PEACH, things: [['lamp', 'red']] },
  digital: { title: '數碼潮品', note: '', path: listOf(5), colors: SKY, things: [['headphones', 'blue']] },
  wear: { title: '服飾箱包', note: '', path: listOf(6), colors: MINT, things: [['shirt', 'green']] },
  beauty: { title: '美妝個護', note: '', path: listOf(7), colors: ROSE, things: [['lipstick', 'grey']] },
  food: { title: '食品茶飲', note: '', path: listOf(8), colors: PEACH, things: [['snack', 'yellow']] },
  kitchen: { title: '廚房餐具', note: '', path: listOf(9), colors: ROSE, things: [['pot', 'red']] },
  picks: { title: '甄選好物', note: '', path: listOf(2), colors: LILAC, things: [['watch', 'grey']] },
  market: { title: '生活超市', note: '', path: '/livegather', colors: PEACH, things: [['plant', 'red']] },
  compare: { title: '全網比價', note: '', path: '/bijiasearch', colors: SKY, things: [['phone', 'blue']] },
  all: { title: '全部商品', note: '', path: listOf(ALL_PRODUCTS), colors: MINT, things: [['backpack', 'yellow']] },
} satisfies Record<string, LinkedPoster>;

export const menuNames = Object.keys(menu) as (keyof typeof menu)[];

/** The menu entries and the promotions. The ID of an activity is its position here, starting at 1. */
export const posters = {
  ...menu,
  welcome: {
    title: '新人見面禮',
    note: '註冊即領 HK$88 紅包',
    path: listOf(ALL_PRODUCTS),
    colors: ['#ff5a4d', '#ff9a3d', '#fff'],
    things: [
      ['jar', 'pink'],
      ['speaker', 'white'],
      ['tea', 'green'],
    ],
  },
  travel: {
    title: '輕裝出遊季',
    note: '全場滿 HK$300 減 50',
    path: listOf(6),
    colors: ['#2563c9', '#45b1e8', '#fff'],
    things: [
      ['camera', 'white'],
      ['suitcase', 'yellow'],
      ['cap', 'red'],
    ],
  },
  cafe: {
    title: '把家變成咖啡館',
    note: '杯具與茶具 低至六折',
    path: listOf(9),
    colors: PEACH,
    things: [['mug', 'green']],
  },
  sound: { title: '好聲音專場', note: '耳機喇叭直降', path: listOf(5), colors: SKY, things: [['headphones', 'grey']] },
  skin: { title: '換季護膚', note: '第二件半價', path: listOf(7), colors: ROSE, things: [['bottle', 'pink']] },
} satisfies Record<string, LinkedPoster>;

export type PosterName = keyof typeof posters;
