import type { CreateDraft, VideoInfo } from '#/features/publishing';
import { cardOf } from './draftCard';

const videoInfo = { uri: 'v.mp4', compressVidPath: 'v.mp4', screenshotPath: 's.jpg', duration: 59_000 } as VideoInfo;
const video = {
  type: 'VIDEO',
  mediaInfo: videoInfo,
  imageInfo: { uri: 's.jpg', remoteVideoPreviewURL: 'cdn/s' },
} as const;
const empty = { type: 'PREVIEW', isEmpty: true } as const;

test.each<[CreateDraft, object]>([
  [
    { createTime: 1, category: 1, Content: '早', Resources: ['a'] },
    { title: '早', picture: 'a' },
  ],
  [
    {
      createTime: 1,
      category: 2,
      mediaTitle: '',
      mediaList: [{ type: 'TEXT' }, video],
      imgMode: 0,
      previewList: [empty],
    },
    { title: '', picture: 'cdn/s' },
  ],
  [
    { createTime: 1, category: 3, videoTitle: '日出', videoDesc: '', videoInfo, previewImgInfo: { uri: 's.jpg' } },
    { title: '日出', picture: 's.jpg', duration: 60 },
  ],
])('a draft of kind $category', (draft, card) => {
  expect(cardOf(draft)).toEqual(card);
});
