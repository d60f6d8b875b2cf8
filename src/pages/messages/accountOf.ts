import { toNavigate } from '#/navigation';

/** The account ID at the end of a chat ID: 12 for "user-12". */
export function accountOf(userID: string) {
  const [, id] = /-(\d+)$/.exec(userID) ?? [];
  return id ? Number(id) : undefined;
}

/** Opens the page of the person with this chat ID. */
export function openAccount(userID: string) {
  const ID = accountOf(userID);
  if (ID) toNavigate('SelfMedia', { ID });
}
