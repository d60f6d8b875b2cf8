import texts from './tables/texts.json';

type Groups = typeof texts;
export type TextKey = { [Group in keyof Groups]: keyof Groups[Group] }[keyof Groups];

const pack: Partial<Record<TextKey, string>> = Object.assign({}, ...Object.values(texts));

/** The text for a key, in Traditional Chinese whatever the language of the device. */
export const i18n = (key: TextKey): string => pack[key] ?? key;

/** The language code of the main service for Traditional Chinese. */
export const getLan = () => 1;
