import { parseObj } from '#/utils/text/json';

/** The `ReadStatus` of an entry that the user has opened. */
export const READ = 2;

/** The reply from customer service; an empty string until there is one. */
export function replyOf(Extra: string | undefined) {
  const { reply } = parseObj(Extra);
  return typeof reply === 'string' ? reply : '';
}
