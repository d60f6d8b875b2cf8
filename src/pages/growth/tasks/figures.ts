import { handleCountFormat } from '#/features/sysConfig';
import { handleMoneyConversion } from '#/utils/figures/money';

/** The goal of 200 million points. Points are in hundredths, so dividing them by this number gives percent. */
const GOAL = 2e8;

export const pointsText = (hundredths: number) =>
  String(handleCountFormat({ count: handleMoneyConversion({ value: hundredths }) }));

/** The points as a percentage of the goal. Each number is divided first, because `+` would join two strings. */
export const getAnnularRatio = (airdropped: number, rewarded: number) =>
  Number((airdropped / GOAL + rewarded / GOAL).toFixed(2));

/** A reward as text. It comes unchecked from the system configuration: whatever is not a positive number counts as 0. */
export const computingPower = (hundredths: unknown) =>
  `${typeof hundredths === 'number' && hundredths > 0 ? handleMoneyConversion({ value: hundredths }) : 0}算力`;
