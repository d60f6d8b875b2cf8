/** Every phone has one. */
export function provideEmojiFont() {}
