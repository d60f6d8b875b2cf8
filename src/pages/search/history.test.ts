import { appStorage } from '#/store/appStorage';
import { newsHistory, videoHistory } from './history';

async function addAll(history: typeof newsHistory, words: string[]) {
  for (const word of words) await history.add(word);
}

beforeEach(() => Promise.all([newsHistory.clear(), videoHistory.clear()]));

test('the news search keeps its last eleven words, and a repeated one where it was', async () => {
  await addAll(newsHistory, [...'abcdefghij', 'k,l', 'm', 'c']);
  expect(await newsHistory.read()).toEqual(['m', 'k,l', ...'jihgfedcb']);
});

test('the short-video search keeps any word, the last searched first', async () => {
  await addAll(videoHistory, ['貓', '2024', '__proto__', ' ', '7', '海', '貓']);
  await videoHistory.remove('7');
  expect(await videoHistory.read()).toEqual(['貓', '海', ' ', '__proto__', '2024']);
});

test.each([
  ['["貓","2024"]', ['海', '貓', '2024']],
  ['{"貓":"貓","\\u00002024":"2024"}', ['海', '貓', '2024']],
  ['2024,貓', ['海', '貓', '2024']],
  ['{"貓":', ['海']],
  ['[{"b":1}]', ['海']],
])('a word is added to the stored history %s', async (stored, words) => {
  await appStorage.setItem('word_prefix_key', stored);
  await videoHistory.add('海');
  expect(await videoHistory.read()).toEqual(words);
});
