import { isSealed, seal } from '../account/login';

interface Claims {
  /** The account's id. */
  sub: string;
  email?: string;
}

/** By `AuthType`. */
const ISSUERS: Record<number, string> = { 1: 'google', 4: 'apple' };

const toPart = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
const HEAD = toPart({ alg: 'sandbox', typ: 'JWT' });

/** What Google (1) or Apple (4) gives an app whose user has signed in there. */
export const issueIdentityToken = (authType: 1 | 4, claims: Claims) =>
  seal(`${HEAD}.${toPart({ iss: ISSUERS[authType], ...claims })}`);

/** The account's id; nothing unless that company has issued the token. */
export function readIdentityToken(authType: number, token = '') {
  const [head, payload = ''] = token.split('.');
  if (head !== HEAD || !isSealed(token)) return undefined;
  const { iss, sub }: Claims & { iss: string } = JSON.parse(Buffer.from(payload, 'base64url').toString());
  return iss === ISSUERS[authType] ? sub : undefined;
}
