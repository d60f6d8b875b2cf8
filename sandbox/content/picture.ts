import type { Subject } from '../pictures/subject';

/** The address of a generated picture of a subject. `size`, such as "600x800", defaults to 800 × 450. */
export const pictureOf = (url: string, shows: Subject, seed: number, size?: string) =>
  `${url}/pictures/subject/${shows}-${seed}.webp${size ? `?size=${size}` : ''}`;
