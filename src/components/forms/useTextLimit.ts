import { useState } from 'react';

/** Letters that input methods replace by characters once a word is chosen: those of Pinyin and Zhuyin. */
const COMPOSED = /[a-z\u3105-\u312fˊˇˋ˙]/i;

/** Cuts a text to a maximum length, which may be negative, but not between the two code units of a character. */
const cut = (text: string, most: number) => text.slice(0, Math.max(most, 0)).replace(/[\uD800-\uDBFF]$/, '');

/** Cuts the excess from newly added text; with `mayCompose`, not while an input method is composing it. */
function limitChange(before: string, after: string, most: number, mayCompose: boolean) {
  const excess = after.length - most;
  if (excess <= 0) return after;
  // The added text lies between the parts that both texts begin and end with.
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && after[start] === before[start]) start++;
  let rest = 0;
  while (rest < shorter - start && after.at(-1 - rest) === before.at(-1 - rest)) rest++;
  const end = after.length - rest;
  const added = after.slice(start, end);
  if (mayCompose && COMPOSED.test(added)) return after;
  return after.slice(0, start) + cut(added, added.length - excess) + after.slice(end);
}

/**
 * Limits a text that an input method composes inside the field: while the letters of its last words are beyond the
 * limit, the field shows them, and its owner gets the text without them.
 */
export function useTextLimit(text: string, maxLength = Infinity) {
  const [composed, setComposed] = useState<{ kept: string; shown: string }>();
  const shown = composed?.kept === text ? composed.shown : text;
  return {
    shown,
    limit(typed: string) {
      // A text that was already beyond the limit, such as a default value, is kept but cannot grow.
      const most = Math.max(maxLength, text.length);
      const next = limitChange(shown, typed, most, true);
      const kept = limitChange(text, next, most, false);
      setComposed({ kept, shown: next });
      return kept;
    },
    endComposing: () => setComposed(undefined),
  };
}
