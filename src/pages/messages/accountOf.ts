/** The account of somebody in the chats: "user-12" is the person 12. */
export function accountOf(userID: string) {
  const id = userID.split('-')[1] ?? '';
  return /^\d+$/.test(id) ? Number(id) : undefined;
}
