import type { AccountCalls } from './account';
import type { CloudCalls } from './cloud';
import type { CommentCalls } from './comments';
import type { CreatorCalls } from './creator';
import type { HallCalls } from './hall';
import type { ItemCalls } from './items';
import type { LiveCalls } from './live';
import type { MessageCalls } from './messages';
import type { ObjectStorageCalls } from './objectStorage';
import type { SupportCalls } from './support';
import type { SystemCalls } from './system';
import type { TaskCalls } from './tasks';
import type { WalletCalls } from './wallet';

/**
 * All calls of the main service by path; they are POST requests with JSON unless another method precedes the path. Each
 * subject has a file of its own.
 */
export type MainCalls = AccountCalls &
  CloudCalls &
  CommentCalls &
  CreatorCalls &
  HallCalls &
  ItemCalls &
  LiveCalls &
  MessageCalls &
  ObjectStorageCalls &
  SupportCalls &
  SystemCalls &
  TaskCalls &
  WalletCalls;
