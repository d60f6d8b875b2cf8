import { requireOptionalNativeModule } from 'expo';
import { Platform } from 'react-native';
import { buildConfig } from '#/config/buildConfig';

/** A notification that JPush has sent to an Android phone. */
export interface JPushMessage {
  id: number;
  title: string | null;
  content: string | null;
  /** JSON. */
  extras: string | null;
}

interface Subscription {
  remove(): void;
}

/** Our own module (modules/jpush), which is part of a release with the company's key. */
interface NativeJPush {
  /** Registers this phone, by its token if it is an iPhone. Resolves with its id, or with "" while there is none. */
  register(appKey: string, token: string): Promise<string>;
}

interface JPushReceiver extends NativeJPush {
  addListener(event: 'onArrived', listener: (message: JPushMessage) => void): Subscription;
  addListener(event: 'onTapped', listener: () => void): Subscription;
  /** Returns the last tapped notification once. */
  takeTapped(): JPushMessage | null;
}

// An update of the code can bring the key to an app that was built without the module.
const native = buildConfig.JPUSH_APP_KEY ? requireOptionalNativeModule<JPushReceiver>('JPush') : null;

export const jpush: NativeJPush | null = native;

/** On Android, JPush's SDK receives and shows its notifications itself. On iPhones Apple delivers them, as all others. */
export const jpushReceiver = Platform.OS === 'android' ? native : null;
