/** What a token says about its owner. Only its issuer can tell whether it is genuine. */
export function readClaims<Claims>(token: string): Claims {
  const [, payload = ''] = token.split('.');
  return JSON.parse(atob(payload.replace(/-/g, '+').replace(/_/g, '/')));
}
