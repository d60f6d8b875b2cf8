import { currentLogin, type Login } from '#/net/session';
import { notices } from '#/utils/notices';

/** The login whose payment is under way. */
let payer: Login | undefined;

export const isPaying = () => !!payer?.isCurrent();

/**
 * Runs a payment, or the order before it, unless another payment of the same user is under way. In that case it only
 * tells the user and resolves to `undefined`: while a service is slow, people leave the page, return and pay again.
 */
export async function payAlone<Result>(pay: () => Promise<Result>): Promise<Result | undefined> {
  if (isPaying()) return void notices.showInfo('上一筆交易尚未完成，請先完成或稍後再試');
  const login = currentLogin();
  payer = login;
  try {
    return await pay();
  } finally {
    // Another user may have begun a payment meanwhile.
    if (payer === login) payer = undefined;
  }
}
