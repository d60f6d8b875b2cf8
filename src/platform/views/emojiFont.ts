/** Phones always have an emoji font. */
export function provideEmojiFont() {}
