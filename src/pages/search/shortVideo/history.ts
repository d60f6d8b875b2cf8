import { appStorage } from '#/store/appStorage';
import { VIDEO_SEARCH_WORDS } from '#/utils/constants';
import { parseObj } from '#/utils/text/json';

/** The storage key of the search history: an object whose values are the words, newest first. */
const KEY = VIDEO_SEARCH_WORDS;

/** A word's object key. Numbers and "__proto__" get a prefix, because objects treat such keys differently. */
const nameOf = (word: string) => (/^(\d+|__proto__)$/.test(word) ? `\0${word}` : word);

const write = (words: string[]) =>
  appStorage.setItem(KEY, Object.fromEntries(words.map((word) => [nameOf(word), word])));

export async function readHistory() {
  const stored = parseObj((await appStorage.getItem(KEY)) ?? undefined);
  return Object.values(stored).filter((word) => typeof word === 'string');
}

/** Adds a word to the search history, or moves it to the front. */
export const recordWord = async (word: string) => write([word, ...(await readHistory())]);

export const deleteWord = async (word: string) => write((await readHistory()).filter((other) => other !== word));

export const clearHistory = () => appStorage.removeItem(KEY);
