import { appStorage } from '#/store/appStorage';
import * as news from './news/history';
import * as shortVideo from './shortVideo/history';

async function record(history: { recordWord: (word: string) => Promise<void> }, words: string[]) {
  for (const word of words) await history.recordWord(word);
}

beforeEach(() => Promise.all([news.clearHistory(), shortVideo.clearHistory()]));

test('the news search keeps its last eleven words, and a repeated one where it was', async () => {
  await record(news, [...'abcdefghijkl', 'c']);
  expect(await appStorage.getItem('historyKeyWord')).toBe('b,c,d,e,f,g,h,i,j,k,l');
  expect(await news.readHistory()).toEqual([...'lkjihgfedcb']);
});

test('the short-video search keeps any word, the last searched first', async () => {
  await record(shortVideo, ['貓', '2024', '__proto__', ' ', '7', '海', '貓']);
  await shortVideo.deleteWord('7');
  expect(await shortVideo.readHistory()).toEqual(['貓', '海', ' ', '__proto__', '2024']);
});

test.each([
  ['{"貓":"貓","2024":"2024"}', ['海', '2024', '貓']],
  ['["貓"]', ['海']],
  ['{"貓":', ['海']],
  ['{"a":{"b":1}}', ['海']],
])('a word joins the stored history %s', async (stored, words) => {
  await appStorage.setItem('word_prefix_key', stored);
  await shortVideo.recordWord('海');
  expect(await shortVideo.readHistory()).toEqual(words);
});
