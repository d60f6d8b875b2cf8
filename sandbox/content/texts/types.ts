import type { Subject } from '../../pictures/subject';

/** By channel; `shows` is what the article's pictures show. */
export type Articles = Record<number, [ID: number, shows: Subject, title: string, ...paragraphs: string[]][]>;
