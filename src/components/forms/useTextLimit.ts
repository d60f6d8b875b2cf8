import { useState } from 'react';

/** Letters that input methods replace by characters once a word is chosen: those of Pinyin and Zhuyin. */
const COMPOSED = /[a-z\u3105-\u312fˊˇˋ˙]/i;

/** Cuts a text to a maximum length, but not between the two code units of a character. */
const cut = (text: string, most: number) => text.slice(0, most).replace(/[\uD800-\uDBFF]$/, '');

/** The part that both texts begin with. */
function commonStart(one: string, other: string) {
  let length = 0;
  while (length < one.length && one[length] === other[length]) length++;
  return one.slice(0, length);
}

/** The part that both texts end with. */
function commonEnd(one: string, other: string) {
  let length = 0;
  while (length < one.length && one.at(-1 - length) === other.at(-1 - length)) length++;
  return one.slice(one.length - length);
}

/** Cuts the excess from newly added text; with `mayCompose`, not while an input method is composing it. */
function limitChange(before: string, after: string, most: number, mayCompose: boolean) {
  if (after.length <= most) return after;
  // The added text lies between the parts that both texts begin and end with.
  const head = commonStart(before, after);
  const rest = after.slice(head.length);
  const tail = commonEnd(before.slice(head.length), rest);
  const added = rest.slice(0, rest.length - tail.length);
  if (mayCompose && COMPOSED.test(added)) return after;
  // Negative while letters that are still being composed exceed the limit.
  const room = most - head.length - tail.length;
  return head + cut(added, Math.max(room, 0)) + tail;
}

/**
 * Limits a text that is composed inside an iPhone's field; other fields pass no `maxLength`. Letters beyond the limit
 * are shown while they are composed, but not kept.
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
      // With room for four, the first gives "一二三ni" while "ni" is composed, and the second cuts that to "一二三n".
      const nextShown = limitChange(shown, typed, most, true);
      const kept = limitChange(text, nextShown, most, false);
      setComposed({ kept, shown: nextShown });
      return kept;
    },
    endComposing: () => setComposed(undefined),
  };
}
