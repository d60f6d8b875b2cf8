import type { AccountCalls } from './account';
import type { CloudCalls } from './cloud';
import type { HallCalls } from './hall';
import type { ItemCalls } from './items';
import type { MessageCalls } from './messages';
import type { ObjectStorageCalls } from './objectStorage';
import type { SystemCalls } from './system';
import type { TaskCalls } from './tasks';
import type { WalletCalls } from './wallet';

/** Every path of the main content service (POST, JSON). Each subject keeps its rows in its own file. */
export type MainCalls = AccountCalls &
  CloudCalls &
  HallCalls &
  ItemCalls &
  MessageCalls &
  ObjectStorageCalls &
  SystemCalls &
  TaskCalls &
  WalletCalls;
