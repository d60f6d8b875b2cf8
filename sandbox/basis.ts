import type { User } from './account/people';

/** What the sample records of every subject are made from. */
export interface Basis {
  /** Where the sandbox answers; pictures and media have whole addresses. */
  url: string;
  users: User[];
  /** Milliseconds. */
  now: number;
}
