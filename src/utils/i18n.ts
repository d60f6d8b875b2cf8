import regions from './tables/callingCodes.json';
import texts from './tables/texts.json';

type Groups = typeof texts;
type WordKey = { [Group in keyof Groups]: keyof Groups[Group] }[keyof Groups];
export type TextKey = WordKey | `${number}`;

export const chinese: Record<string, string> = Object.assign({}, ...Object.values(texts), Object.fromEntries(regions));

/** The text for a key, in Traditional Chinese whatever the language of the device. */
export const i18n = (key: TextKey): string => chinese[key] ?? key;

/** The language code of the main service for Traditional Chinese. */
export const getLan = () => 1;
