import type { AccountCalls } from './account';
import type { ObjectStorageCalls } from './objectStorage';

/** Every path of the main content service (POST, JSON). Each subject keeps its rows in its own file. */
export type MainCalls = AccountCalls & ObjectStorageCalls;
