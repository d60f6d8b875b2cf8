import type { MediaBlock, VideoInfo } from '#/features/publishing';
import {
  addMedia,
  coverAddresses,
  coversOf,
  emptyText,
  followBlocks,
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
  expect(types(removeBlock(blocks, blocks[4]!.id, true))).toBe('TEXT IMAGE TEXT');
  expect(types(removeBlock(blocks, blocks[0]!.id, true))).toBe('IMAGE TEXT VIDEO TEXT');
  expect(types(removeBlock(blocks, blocks[1]!.id))).toBe('TEXT TEXT VIDEO TEXT');
  const only = [emptyText()];
  expect(types(removeBlock(only, only[0]!.id, true))).toBe('TEXT');
});

const shown = (blocks: MediaBlock[], chosen: Parameters<typeof coversOf>[1] = {}) => {
  const { imgMode, previewList } = coversOf(blocks, chosen);
  return [imgMode, ...coverAddresses(imgMode, previewList)];
};

test('covers follow the article until the author picks one', () => {
  const blocks = addMedia(addMedia([emptyText()], withID(video)), withID(photo('a')));
  expect(shown([{ type: 'TEXT', content: 'a' }])).toEqual([0]);
  expect(shown(blocks)).toEqual([1, 'https://cdn/still.jpg']);
  expect(shown(blocks.slice(2), { imgMode: 3 })).toEqual([3, 'https://cdn/a']);

  const picked = pickCover(blocks, { imgMode: 3 }, 1, { uri: 'b', remotePreviewURL: 'https://cdn/b' });
  expect(shown([emptyText()], picked)).toEqual([3, 'https://cdn/still.jpg', 'https://cdn/b']);
});

test('a chosen number of covers holds until a picture comes or the last one goes', () => {
  const none = [emptyText()];
  const one = addMedia(none, withID(photo('a')));
  const two = addMedia(one, withID(photo('b')));
  const chosen = { imgMode: 3 } as const;
  expect(followBlocks(chosen, two, one).imgMode).toBe(3);
  expect(followBlocks(chosen, one, none).imgMode).toBeUndefined();
  expect(followBlocks(chosen, one, two).imgMode).toBeUndefined();
  const picked = pickCover(one, chosen, 0, { uri: 'b' });
  expect(followBlocks(picked, one, two)).toBe(picked);
});

test('the default covers of older drafts follow the article, too', () => {
  const none = [emptyText()];
  const one = addMedia(none, withID(photo('a')));
  const other = addMedia(none, withID(photo('b')));
  expect(shown(one, followBlocks(coversOf(none, {}), none, one))).toEqual([1, 'https://cdn/a']);
  const emptied = followBlocks(coversOf(one, {}), one, none);
  expect(shown(other, followBlocks(emptied, none, other))).toEqual([1, 'https://cdn/b']);
});

test('a published article has the mark that readers search for, and no empty texts', () => {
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
