import { canOpenAddress, openAddress } from '#/platform/connections/links';
import { ignoreError } from '#/platform/ignoreError';
import { isIPhone } from '#/utils/app/screen';

/** Opens somebody's page in Telegram, or on its web site where the app is missing. Android sends the web link to the app. */
export async function openTelegram(userName: string) {
  const name = encodeURIComponent(userName);
  const appLink = `tg://resolve?domain=${name}`;
  const opensApp = isIPhone() && (await canOpenAddress(appLink).catch(ignoreError));
  await openAddress(opensApp ? appLink : `https://t.me/${name}`).catch(ignoreError);
}
