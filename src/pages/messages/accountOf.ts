/** The account ID in a chat ID: 12 for "user-12". */
export function accountOf(userID: string) {
  const id = userID.split('-')[1] ?? '';
  return /^\d+$/.test(id) ? Number(id) : undefined;
}
