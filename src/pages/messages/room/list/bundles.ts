import type { ImMessage } from '#/platform/vendors/chatProtocol';

export const BUNDLE_SIZE = 6;

const isSame = (one: ImMessage[], other: ImMessage[]) =>
  one.length === other.length && one.every((message, at) => message === other[at]);

/**
 * The list measures and places each of its rows on its own, which costs more than to draw a message; so a row is a
 * bundle of them. Whichever message has begun a bundle does so for good: older messages that come before it, and newer
 * ones behind, leave the bundles on the screen as they are.
 */
export function createBundler() {
  const firsts = new Set<string>();
  let bundles = new Map<string, ImMessage[]>();

  return (oldestFirst: ImMessage[]) => {
    const next: ImMessage[][] = [];
    for (const message of oldestFirst) {
      const last = next.at(-1);
      if (last && last.length < BUNDLE_SIZE && !firsts.has(message.msgID)) last.push(message);
      else next.push([message]);
    }
    const known = next.map((bundle) => {
      const first = bundle[0]!.msgID;
      firsts.add(first);
      const old = bundles.get(first);
      return [first, old && isSame(old, bundle) ? old : bundle] as const;
    });
    bundles = new Map(known);
    return known.map(([, bundle]) => bundle);
  };
}
