import type { MediaBlock, VideoInfo } from '#/features/publishing';
import { addMedia, coverAddresses, coversOf, emptyText, removeBlock, toContent, withID } from './articleModel';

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

test('blocks come with room to write, and go with what belongs to them', () => {
  const blocks = addMedia(addMedia([emptyText()], withID(photo('a'))), withID(video));
  expect(types(blocks)).toBe('TEXT IMAGE TEXT VIDEO TEXT');
  expect(types(removeBlock(blocks, blocks[4]!.id, true))).toBe('TEXT IMAGE TEXT');
  expect(types(removeBlock(blocks, blocks[0]!.id, true))).toBe('IMAGE TEXT VIDEO TEXT');
  expect(types(removeBlock(blocks, blocks[1]!.id))).toBe('TEXT TEXT VIDEO TEXT');
  const only = [emptyText()];
  expect(types(removeBlock(only, only[0]!.id, true))).toBe('TEXT');
});

test('the first picture or video is the cover until covers are picked', () => {
  const { imgMode, previewList } = coversOf([{ type: 'TEXT' }, video, photo('a')]);
  expect([imgMode, ...coverAddresses(imgMode, previewList)]).toEqual([1, 'https://cdn/still.jpg']);
  expect(coversOf([{ type: 'TEXT', content: 'a' }]).imgMode).toBe(0);
  const slots = ['a', 'b', 'c'].map((name) => coversOf([photo(name)]).previewList[0]!);
  expect([0, 1, 3].map((mode) => coverAddresses(mode as 0, slots).length)).toEqual([0, 1, 3]);
});

test('readers know the article by its mark; empty texts stay behind', () => {
  const content = toContent([{ type: 'TEXT', content: '早' }, { type: 'TEXT' }, photo('a'), video]);
  expect(content).toContain('"isSelfMedia":true');
  expect(JSON.parse(content).contentList).toEqual([
    { type: 'TEXT', content: '早' },
    { type: 'IMAGE', content: '', remoteUrl: 'https://cdn/a', width: 4, height: 3 },
    {
      ...{ type: 'VIDEO', content: '日出', remoteUrl: 'https://cdn/v.mp4', remotePreviewUrl: 'https://cdn/still.jpg' },
      ...{ width: 9, height: 16, duration: 9000 },
    },
  ]);
});
