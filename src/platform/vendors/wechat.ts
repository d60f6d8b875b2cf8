import { requireNativeModule } from 'expo';
import { toHttps } from '../connections/toHttps';
import { cutToBytes } from '../cutToBytes';
import { getAppState } from '../lifecycle/appState';
import { savePicture } from '../media/savePicture';
import { inTime } from '../pause';
import { reportError } from '../reportError';
import { mayStillSucceed, untilReturn } from './untilReturn';

export interface WeChatOrder {
  partnerId: string;
  prepayId: string;
  nonceStr: string;
  timeStamp: string;
  package: string;
  sign: string;
}

/** Content shared to a chat (scene 0) or to Moments (scene 1): a web page, or a mini program when `userName` is set. */
export interface WeChatCard {
  title: string;
  description?: string;
  thumbImageUrl?: string;
  webpageUrl: string;
  scene?: 0 | 1;
  userName?: string;
  path?: string;
}

export interface WeChatResponse {
  type: 'PayReq.Resp';
  errCode: number;
}

/** `errCode`: 0 success, -2 cancelled; none when the user has returned without an answer of WeChat. */
interface Result {
  errCode?: number;
}

/** A request rejects if WeChat does not open. */
export interface WeChat {
  /** `universalLink` is the address with which WeChat returns to this app on iPhones. */
  registerApp(id: string, universalLink: string): Promise<void>;
  isInstalled(): Promise<boolean>;
  pay(order: WeChatOrder): Promise<Result>;
  /** The `code` is what the company's service needs to read the user's profile. */
  signIn(scope: 'snsapi_userinfo'): Promise<Result & { code?: string }>;
  share(card: WeChatCard): Promise<Result>;
  shareImage(picture: { imageUrl: string; scene: 0 | 1 }): Promise<Result>;
}

interface Answer {
  request: 'pay' | 'signIn' | 'share';
  errCode: number;
  code?: string;
  /** The payment that is meant, which only Android tells. */
  prepayId?: string | null;
}

/** Our own module (modules/wechat). Its requests resolve with whether WeChat has opened. */
interface NativeWeChat {
  addListener(name: 'onWeChatAnswer', listener: (answer: Answer) => void): { remove(): void };
  register(id: string, universalLink: string): Promise<void>;
  isInstalled(): Promise<boolean>;
  pay(order: WeChatOrder): Promise<boolean>;
  signIn(scope: string): Promise<boolean>;
  /** All values are texts; pictures are Base64. */
  share(scene: number, content: Record<string, string>): Promise<boolean>;
}

const native = requireNativeModule<NativeWeChat>('WeChat');

/** Ends the last request without an answer, if it still waits. */
let giveUp = () => {};

/** When a payment has last ended without an answer, by the user's return or a new request, in epoch ms. */
let unansweredAt = 0;

/** Whether an answer counts. One that names no payment may belong to an unanswered one that may still succeed. */
const isAnswerTo = (prepayId: string, answer: Answer) =>
  answer.prepayId ? answer.prepayId === prepayId : !mayStillSucceed(unansweredAt);

/** Resolves with WeChat's answer, which is empty if the user returns without one or makes a new request meanwhile. */
async function ask(
  request: Answer['request'],
  open: () => Promise<boolean>,
  prepayId?: string,
): Promise<Partial<Answer>> {
  giveUp();
  let end = (_?: Answer) => {};
  const answer = new Promise<Answer | undefined>((resolve) => (end = resolve));
  giveUp = end;
  let hasHeardAnswer = false;
  const listener = native.addListener('onWeChatAnswer', (given) => {
    if (given.request !== request) return;
    hasHeardAnswer = true;
    if (!prepayId || isAnswerTo(prepayId, given)) end(given);
  });
  try {
    if (!(await open())) throw new Error('WeChat has not opened');
    const given = await untilReturn(answer, getAppState());
    // An ignored answer does not prolong the time in which answers are ignored.
    if (prepayId && !hasHeardAnswer) unansweredAt = Date.now();
    return given ?? {};
  } finally {
    listener.remove();
  }
}

/** Largest sizes that WeChat accepts, in bytes. */
const LONGEST_TITLE = 512;
const LONGEST_DESCRIPTION = 1024;
const LARGEST_THUMBNAIL = 32 * 1024;
/** Less than WeChat accepts, as Android limits the size of a whole message to another app. */
const LARGEST_PICTURE = 500 * 1024;

/** Widths in px, which are halved until the file is small enough. */
const THUMBNAIL_WIDTH = 240;
const PICTURE_WIDTH = 1280;

/** A card is sent without its thumbnail when that takes longer than these milliseconds. */
const THUMBNAIL_TIME = 2000;

/** Saves a picture as a JPEG of at most `largest` bytes. Resolves with Base64, which has 4 characters for 3 bytes. */
async function shrink(address: string, width: number, largest: number): Promise<string> {
  const { base64 = '' } = await savePicture(toHttps(address), { width, compress: 0.8, base64: true });
  return base64.length <= (largest * 4) / 3 ? base64 : shrink(address, width / 2, largest);
}

async function shareWithThumbnail(scene: number, picture: string | undefined, content: Record<string, string>) {
  const thumbnail =
    picture && (await inTime(shrink(picture, THUMBNAIL_WIDTH, LARGEST_THUMBNAIL).catch(reportError), THUMBNAIL_TIME));
  return ask('share', () => native.share(scene, thumbnail ? { ...content, thumbnail } : content));
}

export const wechat: WeChat = {
  async registerApp(id, universalLink) {
    // A company without WeChat has no id.
    if (id) await native.register(id, universalLink);
  },
  isInstalled: () => native.isInstalled(),
  pay: (order) => ask('pay', () => native.pay(order), order.prepayId),
  signIn: (scope) => ask('signIn', () => native.signIn(scope)),
  share: ({ scene = 0, thumbImageUrl, title, description, webpageUrl, userName, path = '' }) =>
    shareWithThumbnail(scene, thumbImageUrl, {
      // Services may send `null` for a missing text.
      title: cutToBytes(title ?? '', LONGEST_TITLE),
      description: cutToBytes(description ?? '', LONGEST_DESCRIPTION),
      webpageUrl,
      ...(userName && { userName, path }),
    }),
  shareImage: async ({ imageUrl, scene }) =>
    shareWithThumbnail(scene, imageUrl, { image: await shrink(imageUrl, PICTURE_WIDTH, LARGEST_PICTURE) }),
};

/** Calls the listener with WeChat's answer to every payment, also when that comes after the payment was given up. */
export function onWeChatResponse(listener: (response: WeChatResponse) => void) {
  const subscription = native.addListener('onWeChatAnswer', ({ request, errCode }) => {
    if (request === 'pay') listener({ type: 'PayReq.Resp', errCode });
  });
  return () => subscription.remove();
}
