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
 * Every path of the main content service (POST with JSON, unless a method stands before it). Each subject keeps its
 * rows in its own file.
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
