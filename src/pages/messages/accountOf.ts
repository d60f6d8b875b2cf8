import { toNavigate } from '#/navigation';

/** The account ID in a chat ID: 12 for "user-12". */
export function accountOf(userID: string) {
  const id = userID.split('-')[1] ?? '';
  return /^\d+$/.test(id) ? Number(id) : undefined;
}

/** Opens the page of the person with this chat ID. */
export function openAccount(userID: string) {
  const ID = accountOf(userID);
  if (ID) toNavigate('SelfMedia', { ID });
}
