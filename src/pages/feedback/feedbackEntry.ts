import { parseObj } from '#/utils/text/json';

/** What customer service has answered; empty as long as it has not. */
export function replyOf(Extra: string | undefined) {
  const { reply } = parseObj(Extra);
  return typeof reply === 'string' ? reply : '';
}
