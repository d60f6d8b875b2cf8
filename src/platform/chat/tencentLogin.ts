import NetInfo from '@react-native-community/netinfo';
import TencentCloudChat from '@tencentcloud/chat';
import { reportError } from '../reportError';
import { pause } from '../pause';
import { ChatLoginStatus, type ChatResult } from './chatProtocol';
import { TencentUpload } from './TencentUpload';

export type Sdk = ReturnType<typeof TencentCloudChat.create>;

const NOT_SIGNED_IN: ChatResult<never> = { code: 6014, desc: 'Nobody is signed in' };
const CONNECTION_LOST = 9508;

let sdk: Sdk | undefined;
/** The user whose chats the app shows, set as soon as the sign-in begins. */
let user: { id: string } | undefined;

export function startSdk(SDKAppID: number, onStart: (sdk: Sdk) => void) {
  if (sdk) return;
  sdk = TencentCloudChat.create({ SDKAppID });
  // Logs errors only: other levels include messages and signatures.
  sdk.setLogLevel(3);
  sdk.registerPlugin({ 'tim-upload-plugin': TencentUpload, 'chat-network-monitor': NetInfo });
  onStart(sdk);
}

export const getUserID = () => user?.id;

/** Whether the SDK is signed in as the current user; it may still have the former one. */
export const holdsUser = (chats: Sdk) => !!user && chats.isReady() && chats.getLoginUser() === user.id;

/** Converts a rejected call of the SDK into a result with an error code, which the app expects. */
async function toResult<Data>(call: () => Promise<Data> | Data): Promise<ChatResult<Data>> {
  try {
    return { code: 0, data: await call() };
  } catch (error) {
    const { code, message } = error as { code?: number; message?: string };
    return { code: code || CONNECTION_LOST, desc: message };
  }
}

/** Calls the SDK for the current user; the answer is dropped if the user has changed meanwhile. */
export async function answer<Data>(call: (chats: Sdk) => Promise<Data> | Data) {
  const chats = sdk;
  return chats && holdsUser(chats) ? toResult(() => call(chats)) : NOT_SIGNED_IN;
}

const TOO_OFTEN = 2996;

/** Limits the calls per second, as the SDK rejects too many. */
export async function patiently<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  try {
    return await ask();
  } catch (error) {
    if ((error as { code?: number }).code !== TOO_OFTEN) throw error;
    await pause(1000);
    return patiently(ask);
  }
}

let lastTurn: Promise<unknown> = Promise.resolve();

/** Sign-ins and sign-outs run one after another, since the SDK fails or mixes up users when they overlap. */
export function inTurn<Result>(step: () => Promise<Result>) {
  const result = lastTurn.then(step);
  lastTurn = result.catch(reportError);
  return result;
}

/** Resolves when no sign-in or sign-out is running. */
export const settled = () => lastTurn;

export function signOut() {
  user = undefined;
  inTurn(async () => sdk?.getLoginUser() && sdk.logout()).catch(reportError);
}

/** Signs in and waits until the SDK is ready, which is a moment after its answer. */
async function enter(chats: Sdk, login: { userID: string; userSig: string }) {
  await chats.login(login);
  while (chats.getLoginUser() && !chats.isReady()) await pause(10);
}

/** Signs the user in. While offline, this waits until the connection is back. */
export async function signIn(userID: string, userSig: string): Promise<ChatResult> {
  signOut();
  const current = (user = { id: userID });
  const result = await inTurn(async () => {
    const chats = sdk;
    return chats && user === current ? toResult(() => enter(chats, { userID, userSig })) : NOT_SIGNED_IN;
  });
  if (result.code !== 0 && user === current) signOut();
  return result;
}

/** Returns one of `ChatLoginStatus`. */
export function getStatus(): number {
  if (!sdk || !user) return ChatLoginStatus.loggedOut;
  return holdsUser(sdk) ? ChatLoginStatus.loggedIn : ChatLoginStatus.loggingIn;
}
