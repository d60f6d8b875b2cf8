import { handleCountFormat } from '#/features/sysConfig';
import { handleMoneyConversion } from '#/utils/figures/money';

/** Two hundred million points; as the points come in hundredths, dividing by this gives percents. */
const GOAL = 2e8;

export const pointsText = (hundredths: number) =>
  String(handleCountFormat({ count: handleMoneyConversion({ value: hundredths }) }));

/** How many percent of the goal the points make up. */
export const getAnnularRatio = (airdropped: number, rewarded: number) =>
  Number(((airdropped + rewarded) / GOAL).toFixed(2));

/** A reward from the configuration, which gives it in hundredths. */
export const computingPower = (hundredths: unknown) =>
  `${typeof hundredths === 'number' && hundredths > 0 ? handleMoneyConversion({ value: hundredths }) : 0}算力`;
