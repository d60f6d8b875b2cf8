import { parseObj } from '#/utils/text/json';

/** The reply from customer service; an empty string until there is one. */
export function replyOf(Extra: string | undefined) {
  const { reply } = parseObj(Extra);
  return typeof reply === 'string' ? reply : '';
}
