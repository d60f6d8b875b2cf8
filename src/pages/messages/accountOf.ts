import { pushOrReturn } from '#/navigation';

/** The account ID in a chat ID, its second part: 12 for "user-12" and "user-12-hk". */
export const accountOf = (chatID: string) => Number(chatID.split('-')[1]) || undefined;

/** Opens the page of the person with this chat ID. */
export function openAccount(chatID: string) {
  const ID = accountOf(chatID);
  if (ID) pushOrReturn('SelfMedia', { ID }, 'ID');
}
