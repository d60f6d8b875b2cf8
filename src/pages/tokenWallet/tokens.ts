import type { CoinTotal } from '#/net/contract/wallet';
import bnb from './assets/bnb.svg';
import mirelcoin from './assets/mirelcoin.svg';
import usdt from './assets/usdt.svg';

export const tokenIcons = { bnb, usdt, mirelcoin };

/** The wallet's tokens. `type` is their number in route params, `name` their name on the service. */
export const tokens = [
  { type: 1, name: 'MIRELCOIN', icon: tokenIcons.mirelcoin },
  { type: 2, name: 'BNB', icon: tokenIcons.bnb },
  { type: 3, name: 'USDT', icon: tokenIcons.usdt },
] as const;

export type TokenType = (typeof tokens)[number]['type'];
export type TokenName = (typeof tokens)[number]['name'];

export const getTypeTokenIcon = (type: number) => tokens.find((token) => token.type === type)?.icon;

/** A token's balance; undefined until loaded. */
export const getBalance = (totals: Partial<CoinTotal>, name: TokenName) => totals[`Balance${name}`];
