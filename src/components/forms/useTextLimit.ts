import { useState } from 'react';

/** Letters that input methods replace by characters once a word is chosen: those of Pinyin and Zhuyin. */
const COMPOSED = /[a-z\u3105-\u312fˊˇˋ˙]/i;

/** Cuts a text to a maximum length, but not between the two code units of a character. */
const cut = (text: string, most: number) => text.slice(0, most).replace(/[\uD800-\uDBFF]$/, '');

/** Cuts the excess from newly added text; with `mayCompose`, not while an input method is composing it. */
function limitChange(before: string, after: string, most: number, mayCompose: boolean) {
  if (after.length <= most) return after;
  // The added text lies between the parts that both texts begin and end with.
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && after[start] === before[start]) start++;
  let rest = 0;
  while (rest < shorter - start && after.at(-1 - rest) === before.at(-1 - rest)) rest++;
  const end = after.length - rest;
  const added = after.slice(start, end);
  if (mayCompose && COMPOSED.test(added)) return after;
  // No room is left while other letters, still being composed, exceed the limit.
  return after.slice(0, start) + cut(added, Math.max(most - start - rest, 0)) + after.slice(end);
}

/**
 * Limits a text that is composed inside an iPhone's field; other fields pass no `maxLength`. While the letters of its
 * last words are beyond the limit, the field shows them, and its owner gets the text without them.
 */
export function useTextLimit(text: string, maxLength = Infinity) {
  const [composed, setComposed] = useState<{ kept: string; shown: string }>();
  // When the owner sets another text, such as '' after sending, the composed one is outdated.
  const shown = composed?.kept === text ? composed.shown : text;
  return {
    shown,
    limit(typed: string) {
      // A text that was already beyond the limit, such as a default value, is kept but cannot grow.
      const most = Math.max(maxLength, text.length);
      const nextShown = limitChange(shown, typed, most, true);
      const kept = limitChange(text, nextShown, most, false);
      setComposed({ kept, shown: nextShown });
      return kept;
    },
    endComposing: () => setComposed(undefined),
  };
}
