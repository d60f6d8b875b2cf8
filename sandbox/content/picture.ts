import type { Subject } from '../pictures/subject';

/** The address of a picture; 800 × 450 unless a `size` such as "600x800" is given. */
export const pictureOf = (url: string, shows: Subject, seed: number, size?: string) =>
  `${url}/pictures/subject/${shows}-${seed}.webp${size ? `?size=${size}` : ''}`;
