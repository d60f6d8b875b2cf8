import { DeviceEventEmitter } from 'react-native';

interface BrokerMessage {
  topic: string;
  text: string;
}

/** The app-wide events with their payloads. */
export interface AppEvents {
  live: BrokerMessage;
  tv: BrokerMessage;
  /** The message broker is connected, for the first time or again. */
  BROKER_CONNECTED: void;
  /** The user has signed in. TV screens reload, as the addresses of the channels differ for each user. */
  updateTVList: void;
  /** A comment was published, or a reply if `CommentID` is set and not 0. */
  COMMENT_PUBLISHED: { TargetType: number; TargetID: number | string; VideoID?: number; CommentID?: number };
  /**
   * The user's mall orders may have changed, for example after a payment, even a failed one. Screens that show orders
   * reload them. `id` is set when the change is certain; an `id` without a `status` is that of a deleted order.
   */
  ORDERS_CHANGED: { id?: number; status?: number };
  /** The service has saved the user's position in a programme of the screening hall. */
  PLAY_HISTORY_SAVED: void;
  /** Opens the upload sheet over the list of uploads. */
  CLOUD_UPLOAD_EVENT: void;
  CLOUD_UPLOAD_SAVE_DAY_EVENT: { value: number };
  CLOUD_UPLOAD_ENCODE_TYPE_EVENT: { value: 1 | 2 };
  CLOUD_UPLOAD_SOURCE_EVENT: unknown[];
  NFT_CREATE_EVENT: { id: number; type: 'news' | 'video'; data: unknown };
  /** `status` is "done", or else a failure, of which "not_support_ipfs" has its own message. */
  NFT_RESULT_EVENT: { status: string; id: number; cid?: string; result?: { url: string } };
}

type Payload<Name extends keyof AppEvents> = AppEvents[Name] extends void ? [] : [AppEvents[Name]];

export function emitEvent<Name extends keyof AppEvents>(name: Name, ...payload: Payload<Name>) {
  DeviceEventEmitter.emit(name, ...payload);
}

/** Subscribes to an event; returns the function that unsubscribes. */
export function onEvent<Name extends keyof AppEvents>(name: Name, listener: (payload: AppEvents[Name]) => void) {
  const subscription = DeviceEventEmitter.addListener(name, listener);
  return () => subscription.remove();
}
