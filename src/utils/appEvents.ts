import { DeviceEventEmitter } from 'react-native';

interface BrokerMessage {
  topic: string;
  text: string;
}

/** Every app-wide event with its payload. */
export interface AppEvents {
  live: BrokerMessage;
  tv: BrokerMessage;
  updateTVList: void;
  /** With a `CommentID` other than 0 it is a reply to that comment. */
  COMMENT_PUBLISHED: { TargetType: number; TargetID: number | string; VideoID?: number; CommentID?: number };
  /** Mall orders have changed, for example by a payment, even a failed one. Screens that show orders reload them. */
  ORDERS_CHANGED: void;
  /** The service has stored where the user stopped in a programme of the hall. */
  PLAY_HISTORY_SAVED: void;
  CLOUD_UPLOAD_EVENT: void;
  CLOUD_UPLOAD_SAVE_DAY_EVENT: { value: number };
  CLOUD_UPLOAD_ENCODE_TYPE_EVENT: { value: 1 | 2 };
  CLOUD_UPLOAD_SOURCE_EVENT: unknown[];
  NFT_CREATE_EVENT: { id: number; type: 'news' | 'video'; data: unknown };
  /** `status` is "done", "not_support_ipfs" or anything else for a failure. */
  NFT_RESULT_EVENT: { status: string; id: number; cid?: string; result?: { url: string } };
}

type Payload<Name extends keyof AppEvents> = AppEvents[Name] extends void ? [] : [AppEvents[Name]];

export function emitEvent<Name extends keyof AppEvents>(name: Name, ...payload: Payload<Name>) {
  DeviceEventEmitter.emit(name, ...payload);
}

/** Returns the call that ends listening. */
export function onEvent<Name extends keyof AppEvents>(name: Name, listener: (payload: AppEvents[Name]) => void) {
  const subscription = DeviceEventEmitter.addListener(name, listener);
  return () => subscription.remove();
}
