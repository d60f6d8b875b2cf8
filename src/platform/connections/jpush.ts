import { requireOptionalNativeModule } from 'expo';
import { type EventSubscription, Platform } from 'react-native';
import { buildConfig } from '#/config/buildConfig';

/** A notification that JPush has sent to an Android phone. */
export interface JPushMessage {
  id: number;
  title: string | null;
  content: string | null;
  /** A JSON record. */
  extras: string | null;
}

/** Our own module (modules/jpush), which is part of a release with the company's key. */
interface NativeJPush {
  /** Registers this phone, by its token if it is an iPhone. Resolves with its id, or with "" while there is none. */
  register(appKey: string, token: string): Promise<string>;
}

interface JPushReceiver extends NativeJPush {
  addListener(event: 'onArrived', listener: (message: JPushMessage) => void): EventSubscription;
  addListener(event: 'onTapped', listener: () => void): EventSubscription;
  /** Returns the last tapped notification once. */
  takeTapped(): JPushMessage | null;
}

// An update of the code can bring the key to an app that was built without the module.
const native = buildConfig.JPUSH_APP_KEY ? requireOptionalNativeModule<JPushReceiver>('JPush') : null;

export const jpush: NativeJPush | null = native;

/** On Android, JPush's SDK receives and shows its notifications itself; on iPhones Apple does so, as for all senders. */
export const jpushReceiver = Platform.OS === 'android' ? native : null;
