import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import TencentCloudChat from '@tencentcloud/chat';
import { buildConfig } from '#/config/buildConfig';
import { inTime, pause } from '../pause';
import { reportError } from '../reportError';
import { retry } from '../retry';
import { taskQueue } from '../taskQueue';
import { type ChatResult, CONNECTION_LOST, INVALID_PARAMETERS, NOT_SIGNED_IN } from './chatProtocol';
import { TencentUpload } from './TencentUpload';

export type Sdk = ReturnType<typeof TencentCloudChat.create>;

let startedSdk: Sdk | undefined;
/** The user who is signed in to the chats, or is signing in. `ending` is aborted when that login ends. */
let user: { id: string; ending: AbortController } | undefined;
let lastUserID = '';

/** Tells the SDK about changes of the network, but not its first state, which the SDK would take for a change. */
const networkMonitor = {
  addEventListener(tell: (state: NetInfoState) => void) {
    let type: string | undefined;
    return NetInfo.addEventListener((state) => {
      if (type && type !== state.type) tell(state);
      type = state.type;
    });
  },
};

export function startSdk(onStart: (sdk: Sdk) => void) {
  if (startedSdk) return;
  startedSdk = TencentCloudChat.create({ SDKAppID: buildConfig.IM_APP_ID });
  // Logs errors only: other levels include messages and signatures.
  startedSdk.setLogLevel(3);
  startedSdk.registerPlugin({ 'tim-upload-plugin': TencentUpload, 'chat-network-monitor': networkMonitor });
  onStart(startedSdk);
}

export const getUserID = () => user?.id;

/** Whether the SDK is signed in as the current user, and no longer as the previous one. */
export const isSignedIn = () => !!user && !!startedSdk?.isReady() && startedSdk.getLoginUser() === user.id;

/** The error of a call whose login has ended. Its code keeps it from being reported as a fault of the app. */
export const loginEnded = () => Object.assign(new Error('The login has ended'), NOT_SIGNED_IN);

/**
 * Converts a rejected call of the SDK into a result with an error code, which the app expects. The SDK's errors have
 * one, also that of a lost connection. An error without a code is a fault of the app, such as a wrong parameter.
 */
async function toResult<Data>(call: () => Promise<Data> | Data): Promise<ChatResult<Data>> {
  try {
    return { code: 0, data: await call() };
  } catch (error) {
    const { code, message } = error as { code?: unknown; message?: string };
    if (typeof code === 'number') return { code, desc: message };
    reportError(error);
    return { ...INVALID_PARAMETERS, desc: message };
  }
}

/** The SDK's calls that have not been answered. Some go on after a sign-out, and would act for the next user. */
const pending = new Set<Promise<unknown>>();

/** Milliseconds after which the SDK itself ends an unanswered call. */
const LONGEST_CALL = 15_000;

/** Calls the SDK for the current user. The end of the login ends the call, too, as the SDK may never answer it. */
export async function ask<Data>(call: (sdk: Sdk) => Promise<Data> | Data): Promise<ChatResult<Data>> {
  const sdk = startedSdk;
  if (!sdk || !user || !isSignedIn()) return NOT_SIGNED_IN;
  const { signal } = user.ending;
  const result = toResult(() => call(sdk));
  pending.add(result);
  return new Promise((resolve) => {
    const end = () => resolve(CONNECTION_LOST);
    signal.addEventListener('abort', end);
    void result.then((answer) => {
      signal.removeEventListener('abort', end);
      pending.delete(result);
      resolve(answer);
    });
  });
}

const TOO_OFTEN = 2996;
const EACH_SECOND = { attempts: Infinity, firstPause: 1000, longestPause: 1000 };

/** Repeats a call each second while the SDK rejects it because of too many calls. */
export const patiently = <Answer>(call: () => Promise<Answer>) =>
  retry(call, EACH_SECOND, (error) => (error as { code?: number }).code === TOO_OFTEN);

/** Sign-ins and sign-outs run one after another, since the SDK fails or mixes up users when they overlap. */
const enqueue = taskQueue();

/** Ends the login, its calls and its uploads, whose messages the SDK would send in the next user's name. */
export function signOut() {
  user?.ending.abort();
  user = undefined;
  void enqueue(async () => startedSdk?.getLoginUser() && startedSdk.logout());
}

/** Signs in and waits until the SDK is ready, a moment after its answer, unless the service ends the login meanwhile. */
async function enter(sdk: Sdk, login: { userID: string; userSig: string }) {
  await sdk.login(login);
  while (sdk.getLoginUser() && !sdk.isReady()) await pause(10);
  if (!sdk.isReady()) throw loginEnded();
}

/** Signs the user in, and waits while offline. Code 0 can also come after another login has replaced this one. */
export async function signIn(userID: string, userSig: string): Promise<ChatResult> {
  signOut();
  const current = { id: userID, ending: new AbortController() };
  user = current;
  const result = await enqueue(async () => {
    const sdk = startedSdk;
    // Pending calls of another user would act for this one.
    if (userID !== lastUserID) await inTime(Promise.all(pending), LONGEST_CALL);
    if (!sdk || user !== current) return NOT_SIGNED_IN;
    lastUserID = userID;
    TencentUpload.signal = current.ending.signal;
    return toResult(() => enter(sdk, { userID, userSig }));
  });
  if (result?.code !== 0 && user === current) signOut();
  return result ?? NOT_SIGNED_IN;
}
