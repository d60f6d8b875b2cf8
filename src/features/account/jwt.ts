/** Reads the claims of a JWT without checking its signature, which only the issuer can do. */
export function readClaims<Claims>(token: string): Claims {
  const [, payload = ''] = token.split('.');
  return JSON.parse(atob(payload.replace(/-/g, '+').replace(/_/g, '/')));
}
