import { appStorage } from '#/store/appStorage';
import { NEWS_SEARCH_WORDS } from '#/utils/constants';

/** Holds the words joined by commas, the oldest first. */
const KEY = NEWS_SEARCH_WORDS;
const MOST_WORDS = 11;

async function storedWords() {
  const text = await appStorage.getItem(KEY);
  return text ? text.split(',') : [];
}

/** The newest first. */
export const readHistory = async () => (await storedWords()).filter(Boolean).reverse();

/** A word that is there already keeps its place. */
export async function recordWord(word: string) {
  const words = await storedWords();
  if (!words.includes(word)) await appStorage.setItem(KEY, [...words, word].slice(-MOST_WORDS).join(','));
}

export const clearHistory = () => appStorage.removeItem(KEY);
