import { appStorage } from '#/store/appStorage';
import { VIDEO_SEARCH_WORDS } from '#/utils/constants';
import { parseObj } from '#/utils/text/json';

/** Holds an object whose values are the words, the newest first. */
const KEY = VIDEO_SEARCH_WORDS;

/** An object puts whole numbers before all its other names and has no member "__proto__", so those get a prefix. */
const nameOf = (word: string) => (/^(\d+|__proto__)$/.test(word) ? `\0${word}` : word);

const write = (words: string[]) =>
  appStorage.setItem(KEY, Object.fromEntries(words.map((word) => [nameOf(word), word])));

export async function readHistory() {
  const stored = parseObj((await appStorage.getItem(KEY)) ?? undefined);
  return Object.values(stored).filter((word) => typeof word === 'string');
}

/** A word that is there already moves to the front. */
export const recordWord = async (word: string) => write([word, ...(await readHistory())]);

export const deleteWord = async (word: string) => write((await readHistory()).filter((other) => other !== word));

export const clearHistory = () => appStorage.removeItem(KEY);
