import type { PictureSource } from '#/platform/views/Picture';
import blockOperationsCenter from './blockOperationsCenter.svg';
import urbanOperationsCenter from './urbanOperationsCenter.svg';

export interface Offer {
  /** The offer's `Kind` in the reservation request. */
  kind: 1 | 2;
  title: string;
  picture: PictureSource;
  details: string[];
}

export const OFFERS: Offer[] = [
  {
    kind: 1,
    title: '區級運營中心',
    picture: blockOperationsCenter,
    details: ['等級直達20級合夥人', '獲得全球合夥人升級費用7%加權分紅', '獲得積分每日空投0.7%加權分紅'],
  },
  {
    kind: 2,
    title: '城市運營中心',
    picture: urbanOperationsCenter,
    details: ['等級直達30級合夥人', '獲得全球合夥人升級費用7%+3%加權分紅', '獲得積分每日空投0.7%+0.3%加權分紅'],
  },
];
