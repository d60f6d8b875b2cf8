const atShare = (share) => (numbers) => [...numbers].sort((a, b) => a - b)[Math.floor(numbers.length * share)];

export const median = atShare(0.5);
export const percentile95 = atShare(0.95);

/** The intervals between successive times. */
export const gapsOf = (moments) => moments.slice(1).map((time, index) => time - moments[index]);
