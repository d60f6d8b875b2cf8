import type { Subject } from '../../../pictures/subject';

/** Each line of `about` makes one article: its values, separated by "|", replace {0}, {1}… in `title` and `text`. */
interface ReportTemplate {
  shows: Subject;
  title: string;
  text: string[];
  about: string[];
}

export type Reports = Record<number, ReportTemplate[]>;
