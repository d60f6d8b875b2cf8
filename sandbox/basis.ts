import type { User } from './account/people';

/** The data that all sample records are generated from. */
export interface Basis {
  /** The sandbox's address, with which the URLs of pictures and videos begin. */
  url: string;
  users: User[];
  /** The time in ms at which the data is created. */
  now: number;
}
