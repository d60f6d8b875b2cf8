import { collectGraphemes } from 'unicode-segmenter/grapheme';

/** An emoji goes as a whole, however many parts it has. */
export const withoutLastCharacter = (text: string) => collectGraphemes(text).slice(0, -1).join('');
