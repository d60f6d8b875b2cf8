import { appStorage } from '#/store/appStorage';
import { newsHistory, videoHistory } from './history';

async function addAll(history: typeof newsHistory, words: string[]) {
  for (const word of words) await history.add(word);
}

beforeEach(() => Promise.all([newsHistory.clear(), videoHistory.clear()]));

test('the news search keeps the last eleven words, also with commas; a repeated one stays in its place', async () => {
  await addAll(newsHistory, [...'abcdefghij', 'k,l', 'm', 'c']);
  expect(await newsHistory.read()).toEqual(['m', 'k,l', ...'jihgfedcb']);
});

test('the short-video search keeps any word, the last searched first', async () => {
  await addAll(videoHistory, ['貓', '2024', '__proto__', ' ', '7', '海', '貓']);
  await videoHistory.remove('7');
  expect(await videoHistory.read()).toEqual(['貓', '海', ' ', '__proto__', '2024']);
});

test.each([
  ['a list', '["貓","2024"]', ['海', '貓', '2024']],
  // JavaScript moves numeric keys to the front, so older versions put \u0000 before them.
  ['a record', '{"貓":"貓","\\u00002024":"2024"}', ['海', '貓', '2024']],
  ['separated by commas', '2024,貓', ['海', '貓', '2024']],
  ['broken', '{"貓":', ['海']],
  ['a list of other things', '[{"b":1}]', ['海']],
])('a word is added to a stored history that is %s', async (_, stored, words) => {
  // The key of older versions, too.
  await appStorage.setItem('word_prefix_key', stored);
  await videoHistory.add('海');
  expect(await videoHistory.read()).toEqual(words);
});
