import { canOpenAddress, openAddress } from '#/platform/connections/links';
import { reportError } from '#/platform/reportError';
import { isIPhone } from '#/utils/app/screen';

/** Opens a Telegram profile in the app, or else in the browser. Android chooses between them by itself. */
export async function handleGoToTelegram(userName: string) {
  const name = encodeURIComponent(userName);
  const appLink = `tg://resolve?domain=${name}`;
  const opensApp = isIPhone() && (await canOpenAddress(appLink).catch(reportError));
  await openAddress(opensApp ? appLink : `https://t.me/${name}`).catch(reportError);
}
