import NetInfo from '@react-native-community/netinfo';
import TencentCloudChat from '@tencentcloud/chat';
import { ignoreError } from '../ignoreError';
import { ChatLoginStatus, type ChatResult } from './chatProtocol';
import { TencentUpload } from './TencentUpload';

export type Sdk = ReturnType<typeof TencentCloudChat.create>;

const NOT_SIGNED_IN: ChatResult<never> = { code: 6014, desc: 'Nobody is signed in' };
const CONNECTION_LOST = 9508;

let sdk: Sdk | undefined;
/** Whose chats the app shows, from the beginning of the sign-in on. */
let user: { id: string } | undefined;

export function startSdk(SDKAppID: number, onStart: (sdk: Sdk) => void) {
  if (sdk) return;
  sdk = TencentCloudChat.create({ SDKAppID });
  // Errors alone: messages and signatures would stand in the log.
  sdk.setLogLevel(3);
  sdk.registerPlugin({ 'tim-upload-plugin': TencentUpload, 'chat-network-monitor': NetInfo });
  onStart(sdk);
}

export const getUserID = () => user?.id;

/** The SDK may still hold the user before. */
export const holdsUser = (chats: Sdk) => !!user && chats.isReady() && chats.getLoginUser() === user.id;

/** The SDK rejects where the app reads a code. */
async function toResult<Data>(call: () => Promise<Data> | Data): Promise<ChatResult<Data>> {
  try {
    return { code: 0, data: await call() };
  } catch (error) {
    const { code, message } = error as { code?: number; message?: string };
    return { code: code || CONNECTION_LOST, desc: message };
  }
}

/** What the SDK answers for the user, and for nobody else. */
export async function answer<Data>(call: (chats: Sdk) => Promise<Data> | Data) {
  const chats = sdk;
  return chats && holdsUser(chats) ? toResult(() => call(chats)) : NOT_SIGNED_IN;
}

const TOO_OFTEN = 2996;

/** The SDK refuses what it is asked too often in one second. */
export async function patiently<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  try {
    return await ask();
  } catch (error) {
    if ((error as { code?: number }).code !== TOO_OFTEN) throw error;
    await new Promise((resolve) => setTimeout(resolve, 1000));
    return patiently(ask);
  }
}

let lastTurn: Promise<unknown> = Promise.resolve();

/** The SDK refuses or mixes up users who come and go at the same time. */
function inTurn<Result>(step: () => Promise<Result>) {
  const result = lastTurn.then(step);
  lastTurn = result.catch(ignoreError);
  return result;
}

/** Completes when nobody is being signed in or out. */
export const settled = () => lastTurn;

export function signOut() {
  user = undefined;
  inTurn(async () => sdk?.getLoginUser() && sdk.logout()).catch(ignoreError);
}

/** The SDK answers a sign-in a moment before it can be used. */
async function enter(chats: Sdk, login: { userID: string; userSig: string }) {
  await chats.login(login);
  while (chats.getLoginUser() && !chats.isReady()) await new Promise((resolve) => setTimeout(resolve, 10));
}

/** Over a dead line this takes until the line is back. */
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

/** One of `ChatLoginStatus`. */
export function getStatus(): number {
  if (!sdk || !user) return ChatLoginStatus.loggedOut;
  return holdsUser(sdk) ? ChatLoginStatus.loggedIn : ChatLoginStatus.loggingIn;
}
