import type { Subject } from '../../../pictures/subject';

/** A template for news reports. Each line of `about` makes one article; its values replace {0}, {1}… */
export interface Report {
  shows: Subject;
  title: string;
  text: string[];
  about: string[];
}

/** Report templates by channel ID. */
export type Reports = Record<number, Report[]>;
