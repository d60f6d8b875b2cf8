import { appStorage } from '#/store/appStorage';
import { NEWS_SEARCH_WORDS } from '#/utils/constants';

/** The storage key of the search history: a comma-separated list, oldest first. */
const KEY = NEWS_SEARCH_WORDS;
const MOST_WORDS = 11;

async function storedWords() {
  const text = await appStorage.getItem(KEY);
  return text ? text.split(',') : [];
}

/** The search history, newest first. */
export const readHistory = async () => (await storedWords()).filter(Boolean).reverse();

/** Adds a word to the search history. A word that it already contains keeps its position. */
export async function recordWord(word: string) {
  const words = await storedWords();
  if (!words.includes(word)) await appStorage.setItem(KEY, [...words, word].slice(-MOST_WORDS).join(','));
}

export const clearHistory = () => appStorage.removeItem(KEY);
