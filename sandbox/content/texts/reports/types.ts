import type { Subject } from '../../../pictures/subject';

/** News of one kind. Each line of `about` makes an article: its values, parted by "|", take the places {0}, {1}… */
export interface Report {
  shows: Subject;
  title: string;
  text: string[];
  about: string[];
}

/** By channel. */
export type Reports = Record<number, Report[]>;
