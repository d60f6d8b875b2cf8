import type { Subject } from '../../pictures/subject';

/** Articles by channel ID; `shows` is the subject of their pictures. IDs start at 1014, the newest one. */
export type Articles = Record<number, [ID: number, shows: Subject, title: string, ...paragraphs: string[]][]>;
