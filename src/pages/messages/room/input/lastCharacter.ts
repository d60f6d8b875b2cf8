import { collectGraphemes } from 'unicode-segmenter/grapheme';

/** Deletes the last character. An emoji of several code points counts as one character. */
export const withoutLastCharacter = (text: string) => collectGraphemes(text).slice(0, -1).join('');
