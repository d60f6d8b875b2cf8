import { registerWeChat } from '#/features/wechat';
import { attempt } from '#/net/attempt';
import { getUniqueId } from '#/platform/device/device';
import { reportError } from '#/platform/reportError';
import { shareToApp } from '#/platform/vendors/appShare';
import { shareImage } from '#/platform/vendors/systemShare';
import { wechat, type WeChatCard } from '#/platform/vendors/wechat';
import { checkConfigured } from '#/utils/app/checkConfigured';
import { notices } from '#/utils/notices';

interface ShareRequest {
  /** Target: "session" (a WeChat chat), "timeline" (WeChat Moments), "facebook" or "whatsapp"; others do nothing. */
  select: string;
  title: string;
  description: string;
  webpageUrl: string;
  thumbImageUrl: string;
  whatsAppNumber?: string;
  /** The universal link with which WeChat returns to the app. */
  registerPrefixUrl?: string;
}

const WECHAT_SCENES: Partial<Record<string, 0 | 1>> = { session: 0, timeline: 1 };

/** `advice` is shown if WeChat is not installed. */
async function shareToWeChat(card: WeChatCard, universalLink?: string, advice = '請先安裝微信客戶端') {
  if (!checkConfigured('wechat')) return;
  if (!(await wechat.isInstalled())) return void notices.showWarn(advice);
  await registerWeChat('social', universalLink);
  return wechat.share(card);
}

async function share({ select, whatsAppNumber, registerPrefixUrl: universalLink, ...page }: ShareRequest) {
  // The company's pages expect the device's ID at the very end, even after a fragment, where `URL` would not put it.
  const url = `${page.webpageUrl}${page.webpageUrl.includes('?') ? '&' : '?'}dv=${await getUniqueId()}`;
  const scene = WECHAT_SCENES[select];
  if (scene !== undefined) {
    await shareToWeChat({ ...page, webpageUrl: url, scene }, universalLink);
  } else if (select === 'facebook' || select === 'whatsapp') {
    await shareToApp({ app: select, title: page.title, message: page.description, url, whatsAppNumber });
  }
}

/** Shares a web page, with the ID of this device in its address. Shows a message only when that fails. */
export function handleShare(request: ShareRequest) {
  void attempt(() => share(request), '分享失敗，請稍後再試');
}

export const shareMiniProgram = (card: WeChatCard) => shareToWeChat(card).catch(reportError);

/** Shares a link to a WeChat chat or to Moments; calls `onDone` once it has been sent. */
export async function WXShare(card: WeChatCard, target: 'session' | 'timeline' = 'session', onDone?: () => void) {
  const sharing = shareToWeChat({ ...card, scene: WECHAT_SCENES[target] }, undefined, '請先安裝微信客戶端再進行分享');
  const answer = await sharing.catch(reportError);
  if (answer?.errCode === 0) onDone?.();
}

interface PictureShare {
  imageUrl: string;
  /** Target: 0 a chat, 1 Moments. */
  scene?: 0 | 1;
  registerPrefixUrl?: string;
}

/** Shares a picture directly to WeChat. Shows no message itself, but rejects with `{ error, message }`. */
export async function onWeChatShareImage({ imageUrl, scene = 0, registerPrefixUrl: universalLink }: PictureShare) {
  try {
    await registerWeChat('social', universalLink);
    const answer = await wechat.shareImage({ imageUrl, scene });
    if (answer.errCode !== 0) throw answer;
    return answer;
  } catch (error) {
    throw { error, message: '分享失敗' };
  }
}

/** Opens the system's share sheet with a picture. */
export const onShareImage = ({ url, title = '分享圖片' }: { url: string; title?: string }) => shareImage(url, title);
