import { isSealed, seal } from '../account/login';

interface Claims {
  /** The ID of the Google or Apple account. */
  sub: string;
  email?: string;
}

/** The issuers by `AuthType`. */
const ISSUERS: Record<number, string> = { 1: 'google', 4: 'apple' };

const toPart = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
const HEAD = toPart({ alg: 'sandbox', typ: 'JWT' });

/** Creates the identity token that Google or Apple returns after a login. */
export const issueIdentityToken = (iss: 'google' | 'apple', claims: Claims) =>
  seal(`${HEAD}.${toPart({ iss, ...claims })}`);

/** The account ID in an identity token; undefined if the token is forged or from another issuer. */
export function readIdentityToken(authType: number, token = '') {
  const [head, payload = ''] = token.split('.');
  if (head !== HEAD || !isSealed(token)) return undefined;
  const { iss, sub }: Claims & { iss: string } = JSON.parse(Buffer.from(payload, 'base64url').toString());
  return iss === ISSUERS[authType] ? sub : undefined;
}
