import { appStorage } from '#/store/appStorage';
import { NEWS_SEARCH_WORDS, VIDEO_SEARCH_WORDS } from '#/utils/constants';
import { parseArray, parseObj } from '#/utils/text/json';

function parseWords(stored: string): unknown[] {
  if (stored.startsWith('[')) return parseArray(stored);
  // Older versions of the app stored a record, or a comma-separated list with the newest word last.
  return stored.startsWith('{') ? Object.values(parseObj(stored)) : stored.split(',').reverse();
}

/** A search history, stored until the login ends: a JSON list, newest first. `insert` returns it with a new word. */
function createHistory(key: string, insert: (word: string, words: string[]) => string[]) {
  async function read() {
    const words = parseWords((await appStorage.getItem(key)) ?? '');
    return words.filter((word) => typeof word === 'string').filter(Boolean);
  }
  return {
    read,
    add: async (word: string) => appStorage.setItem(key, insert(word, await read())),
    remove: async (word: string) => appStorage.setItem(key, without(word, await read())),
    clear: () => appStorage.removeItem(key),
  };
}

const without = (word: string, words: string[]) => words.filter((other) => other !== word);

const MOST_NEWS_WORDS = 11;

/** A repeated word keeps its position. */
export const newsHistory = createHistory(NEWS_SEARCH_WORDS, (word, words) =>
  words.includes(word) ? words : [word, ...words].slice(0, MOST_NEWS_WORDS),
);

/** A repeated word moves to the front. */
export const videoHistory = createHistory(VIDEO_SEARCH_WORDS, (word, words) => [word, ...without(word, words)]);
