import type { MediaBlock, VideoInfo } from '#/features/publishing';
import {
  adaptCovers,
  addMedia,
  coverAddresses,
  coversOf,
  emptyText,
  pickCover,
  removeBlock,
  toContent,
  withID,
} from './articleModel';

const photo = (name: string): MediaBlock => ({
  type: 'IMAGE',
  mediaInfo: { uri: `file:///${name}`, remotePreviewURL: `https://cdn/${name}`, width: 4, height: 3 },
});
const video: MediaBlock = {
  type: 'VIDEO',
  content: '日出',
  mediaInfo: { duration: 9000, remoteVideoURL: 'https://cdn/v.mp4' } as VideoInfo,
  imageInfo: { uri: 'file:///still.jpg', remoteVideoPreviewURL: 'https://cdn/still.jpg', width: 9, height: 16 },
};
const types = (blocks: MediaBlock[]) => blocks.map(({ type }) => type).join(' ');

test('new media come with an empty paragraph, and Backspace in it removes both', () => {
  const blocks = addMedia(addMedia([emptyText()], withID(photo('a'))), withID(video));
  expect(types(blocks)).toBe('TEXT IMAGE TEXT VIDEO TEXT');
  const [opening, picture, , , belowVideo] = blocks;
  expect(types(removeBlock(blocks, belowVideo!.id))).toBe('TEXT IMAGE TEXT');
  expect(types(removeBlock(blocks, opening!.id))).toBe('IMAGE TEXT VIDEO TEXT');
  expect(types(removeBlock(blocks, picture!.id))).toBe('TEXT TEXT VIDEO TEXT');
  const only = emptyText();
  expect(types(removeBlock([only], only.id))).toBe('TEXT');
});

const shown = (blocks: MediaBlock[], chosen: Parameters<typeof coversOf>[1] = {}) => {
  const { imgMode, previewList } = coversOf(blocks, chosen);
  return [imgMode, ...coverAddresses(imgMode, previewList)];
};

test('covers follow the article until the author picks one', () => {
  const blocks = addMedia(addMedia([emptyText()], withID(video)), withID(photo('a')));
  expect(shown([{ type: 'TEXT', content: 'a' }])).toEqual([0]);
  expect(shown(blocks)).toEqual([1, 'https://cdn/still.jpg']);
  const withoutVideo = blocks.slice(2);
  expect(shown(withoutVideo, { imgMode: 3 })).toEqual([3, 'https://cdn/a']);

  const picked = pickCover(blocks, { imgMode: 3 }, 1, { uri: 'b', remotePreviewURL: 'https://cdn/b' });
  expect(shown([emptyText()], picked)).toEqual([3, 'https://cdn/still.jpg', 'https://cdn/b']);
});

test('a chosen number of covers holds until a picture comes or the last one goes', () => {
  const none = [emptyText()];
  const one = addMedia(none, withID(photo('a')));
  const two = addMedia(one, withID(photo('b')));
  const chosen = { imgMode: 3 } as const;
  expect(adaptCovers(chosen, two, one).imgMode).toBe(3);
  expect(adaptCovers(chosen, one, none).imgMode).toBeUndefined();
  expect(adaptCovers(chosen, one, two).imgMode).toBeUndefined();
  const picked = pickCover(one, chosen, 0, { uri: 'b' });
  expect(adaptCovers(picked, one, two)).toBe(picked);
});

test('the default covers, which older drafts have stored, follow the article, too', () => {
  const none = [emptyText()];
  const one = addMedia(none, withID(photo('a')));
  const other = addMedia(none, withID(photo('b')));
  expect(shown(one, adaptCovers(coversOf(none, {}), none, one))).toEqual([1, 'https://cdn/a']);
  const emptied = adaptCovers(coversOf(one, {}), one, none);
  expect(shown(other, adaptCovers(emptied, none, other))).toEqual([1, 'https://cdn/b']);
});

test('a published article can be told from one in HTML, and has no empty texts', () => {
  const content = toContent([{ type: 'TEXT', content: '早' }, { type: 'TEXT' }, photo('a'), video]);
  expect(content).toContain('"isSelfMedia":true');
  expect(JSON.parse(content).contentList).toEqual([
    { type: 'TEXT', content: '早' },
    { type: 'IMAGE', content: '', remoteUrl: 'https://cdn/a', width: 4, height: 3 },
    {
      type: 'VIDEO',
      content: '日出',
      remoteUrl: 'https://cdn/v.mp4',
      remotePreviewUrl: 'https://cdn/still.jpg',
      width: 9,
      height: 16,
      duration: 9000,
    },
  ]);
});
